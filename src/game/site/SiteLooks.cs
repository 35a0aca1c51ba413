using Engine.Assets;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>
/// What a look changes on the site besides buildings and vehicles, which know it themselves. One more thing is one more
/// line.
/// </summary>
public sealed class SiteLooks : SceneObject
{
    private const SkinPackName Christmas = SkinPackName.Christmas;

    private static readonly AssetReferencePack Decor =
        new(new Template("Christmas", static () => new ChristmasDecor()));

    public SiteLooks()
        : base("Looks")
    {
        var snowfall = new SceneObject("Snowfall") { Clouds.Snowfall(), new OverView() };
        Add(snowfall);
        Add(new SkinPackManager());
        Add(new SkinPackLightSelector { [Christmas] = ChristmasDecor.BlueHour });
        Add(new SkinPackViewSwitcher { [Christmas] = [snowfall] });
        Add(new SkinPackViewSelector { AssetPack = Decor });

        // They make room for the tree, and admire it.
        Add(Worker(Paint.Sky, new Place(-44.3f, -2.4f, 95), atChristmas: new Place(-41.4f, -4.4f, 315)));
        Add(Worker(Palette.Gold.Warm, new Place(-41.6f, -2.6f, 250), atChristmas: new Place(-45.2f, 2.6f, 170)));
    }

    private static SceneObject Worker(Ink shirt, Place place, Place atChristmas) => place.Put(new SceneObject("Miner")
    {
        new Worker(shirt), new SkinPackPositionSelector { [Christmas] = atChristmas },
    });
}

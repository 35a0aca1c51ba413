using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The pit of the gold mine with the digger on its floor.</summary>
public sealed class GoldQuarry : SceneObject
{
    public GoldQuarry()
        : base("Planes")
    {
        var quarry = Quarry.Gold;
        var digger = new Excavator(Palette.Gold, quarry.LayerScale)
        {
            Position = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(0)),
        };
        digger.House.Yaw = -110;
        Add(new LevelBinder());
        Add(digger);
    }
}

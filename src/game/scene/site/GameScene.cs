using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The island with everything that works on it. Its children use the coordinates of the map.</summary>
public sealed class GameScene : SceneObject
{
    public GameScene()
        : base("-- Game Scene --")
    {
        Position = SiteMap.Origin;
        Add(Land);
        Add(Gold);
        Add(Places.Helipad.Put(new Helicopter()));
    }

    public SiteLand Land { get; } = new();

    public GoldLine Gold { get; } = new();
}

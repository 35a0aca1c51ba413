using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>The island with everything that works on it. Its children use the coordinates of the map.</summary>
public sealed class GameScene : SceneObject
{
    public GameScene()
        : base("-- Game Scene --")
    {
        Position = SiteMap.Origin;
        Add(Land);
        Add(Gold);
        var helicopter = new Helicopter();
        helicopter.Add(new WarmingUp(helicopter.Motor));
        Add(Places.Helipad.Put(helicopter));
        Add(new WarehouseUpgradesManager());
    }

    public SiteLand Land { get; } = new();

    public GoldLine Gold { get; } = new();
}

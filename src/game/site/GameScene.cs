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
        Add(new EnvironmentControlView());
        Add(Land);
        Add(Gold);
        Add(new LessonSights());
        Guard(SiteLine.MiniMine, UpgradeGroups.MiniMine);
        Guard(SiteLine.Diamond, UpgradeGroups.DiamondMine);
        Guard(SiteLine.Ruby, UpgradeGroups.RubyMine);
        Guard(SiteLine.Emerald, UpgradeGroups.EmeraldMine);
        var helicopter = new Helicopter();
        helicopter.Add(new WarmingUp(helicopter.Motor));
        Add(Places.Helipad.Put(helicopter));
        Add(new WarehouseUpgradesManager());
    }

    public SiteLand Land { get; } = new();

    public GoldLine Gold { get; } = new();

    private void Guard(SiteLine line, UpgradeGroups mine) => Land[line].Lock?.Add(new LockedMine(mine));
}

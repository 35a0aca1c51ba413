using Engine.Contacts;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>The mine in the hill with its railway. Its ore goes to the gold refinery.</summary>
public sealed class MiniMineLine : SceneObject
{
    /// <summary>So much gold flies out of the shaft when the player has bought something for it.</summary>
    private const int Chips = 16;

    private static readonly Vector3 PitheadSize = new(8, 8, 7);
    private static readonly Vector3 Plate = Places.MiniMineTrough.PointOf(new Vector3(9, 0, 3));

    public MiniMineLine(FactoryStats refinery)
        : base("Mini Mine")
    {
        AddPithead();
        Add(new SceneObject("Hill")
        {
            new BoxCollider { Size = new Vector3(17, 8, 9) },
            new UpgradeColliderNotifier { UpgradeGroup = UpgradeGroups.MiniMine },
        }.At(-4.8f, 3.5f, -62));
        Add(Places.MiniMineTrough.Put(LineBuildings.Trough(Mine, Palette.Gold)));
        Add(Places.HighHopper.Put(
            new Hopper(Palette.Gold, isHigh: true).AnswerFor(UpgradeTypes.MiniMineTrolleyUnloadSpeed, HaulRoads.MineTrolley.UnloadPoint)));
        Railway = new MineRailway(Mine, refinery);
        Add(Railway);
        Add(new SiteSigns("Plates") { Order = -1, Content = { StoreSign.Over(Line.Gold, Mine, Plate) } });
    }

    public MiniMineStats Mine { get; } = new();

    public MineRailway Railway { get; }

    private void AddPithead()
    {
        var chips = Clouds.Riches(Palette.Gold);
        var wall = new MineWall(Palette.Gold, SiteLine.MiniMine.Edges);
        var house = LineBuildings.Tiers(UpgradeGroups.MiniMine, ProdlineAssetPack.Pithead, Palette.Gold, wall);
        Add(wall);
        house.Rejoiced.Add(() => chips.Burst(Chips));
        var pithead = LineBuildings.Create("Pithead", Sounds.MineTap, PitheadSize, house);
        pithead.Add(Mine);
        pithead.Add(chips);
        Add(Places.Pithead.Put(pithead));
    }
}

using Engine.Contacts;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>The mine in the hill with its railway. Its ore goes to the gold refinery.</summary>
public sealed class MiniMineLine : SceneObject
{
    /// <summary>So much gold flies out of the hill when the player has bought something for it.</summary>
    private const int Chips = 16;

    private static readonly Vector3 SignPlace = new(-4.8f, 3.5f, -58);
    private static readonly Vector3 HillSize = new(17, 8, 9);
    private static readonly Vector2 HillTop = new(8, 6);
    private static readonly Vector3 Plate = new(5.5f, 0, -55);

    public MiniMineLine(FactoryStats refinery)
        : base("Mini Mine")
    {
        var chips = Clouds.GoldenChips();
        var gold = new SceneObject("Gold") { chips };
        Add(new SceneObject("Hill")
        {
            Mine,
            new HillSign(),
            gold,
            new MachinesJoy(
                Palette.Gold,
                UpgradeTypes.MiniMineNewMiners,
                UpgradeTypes.MiniMineTrolleyAmount,
                UpgradeTypes.MiniMineNewTools,
                UpgradeTypes.MiniMineTrolleyUnloadSpeed)
            {
                Body = gold,
                Rejoiced = () => chips.Burst(Chips),
            },
            new BoxCollider { Size = HillSize, Centre = new Vector3(0, 0, -4) },
            new UpgradeColliderNotifier { UpgradeGroup = UpgradeGroups.MiniMine },
        }.At(SignPlace));
        Add(Places.HeadFrame.Put(new SceneObject("Riches")
        {
            new Prosperity(UpgradeGroups.MiniMine, Palette.Gold, HillTop, MineRiches.Pieces)
            {
                // Behind the head frame the hill rises, and before it breaks off.
                Spots = [new(0.85f, -0.4f), new(-0.8f, 0)],
            },
        }));
        Railway = new MineRailway(Mine, refinery);

        // Rails are places of the world.
        Add(new SceneObject("Traffic") { Railway }.At(-SiteMap.Origin));
        Add(new CanvasLayer("Plates") { Order = -1, Content = { StoreSign.Over(Line.Gold, Mine, Plate) } });
    }

    public MiniMineStats Mine { get; } = new();

    public MineRailway Railway { get; }

    /// <summary>The hill never grows, but has a sign like every building.</summary>
    private sealed class HillSign : Component, IUpgradedBuilding
    {
        public UpgradeGroups Group => UpgradeGroups.MiniMine;

        public float Height => 5;
    }
}

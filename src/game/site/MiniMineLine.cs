using System.Numerics;
using Engine.Canvas;
using Engine.Contacts;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>The mine in the hill with its railway. Its ore goes to the gold refinery.</summary>
public sealed class MiniMineLine : SceneObject
{
    private static readonly Vector3 SignPlace = new(-4.8f, 3.5f, -58);
    private static readonly Vector3 HillSize = new(17, 8, 9);
    private static readonly Vector3 Plate = new(5.5f, 0, -55);

    public MiniMineLine(FactoryStats refinery)
        : base("Mini Mine")
    {
        Add(new SceneObject("Hill")
        {
            Mine,
            new HillSign(),
            new BoxCollider { Size = HillSize, Centre = new Vector3(0, 0, -4) },
            new UpgradeColliderNotifier { UpgradeGroup = UpgradeGroups.MiniMine },
        }.At(SignPlace));
        Railway = new MineRailway(Mine, refinery);

        // Rails are places of the world.
        Add(new SceneObject("Traffic") { Railway }.At(-SiteMap.Origin));
        Add(new CanvasLayer("Plates") { Order = -1, Content = { StoreSign.Over(Line.Gold, Mine, Plate) } });
    }

    public MiniMineStats Mine { get; } = new();

    public MineRailway Railway { get; }

    /// <summary>The hill never grows, but has a sign like every building. Its joy is dust and gold that fly out of it.</summary>
    private sealed class HillSign : Component, IUpgradedBuilding, IImproved
    {
        private const int DustClouds = 12;
        private const int Chips = 16;

        private static readonly Vector3 OverPortal = new(0, 8, 0);

        private readonly Particles dust = Clouds.BuildingDust(Palette.Gold);
        private readonly Particles chips = Clouds.GoldenChips();

        public UpgradeGroups Group => UpgradeGroups.MiniMine;

        public float Height => 5;

        public Vector3 Top => SceneObject.WorldPosition + OverPortal;

        public bool IsImprovedBy(UnitModel unit) => unit.Group == Group;

        public void Rejoice()
        {
            dust.Burst(DustClouds);
            chips.Burst(Chips);
        }

        protected override void Wake()
        {
            SceneObject.Add(dust);
            SceneObject.Add(chips);
        }
    }
}

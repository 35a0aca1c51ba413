namespace Shaftwell.Production;

/// <summary>The gold mine, an open pit. It also says how much of its ore a gold bar takes.</summary>
public sealed class MineStats() : OreMine(Line.Gold.Mine)
{
    private UnitModel? orePerBarUnit;

    [Inject] public BuildingResourceSignal BuildingResourceSignal { get; set; } = null!;

    public override double Ore
    {
        get => base.Ore;
        set
        {
            base.Ore = value;
            BuildingResourceSignal.Dispatch(value, UpgradeGroups.GoldMine);
        }
    }

    public double OreNeededForOneGoldBar => orePerBarUnit?.Ability ?? 0;

    protected override int FramesPerStep => 10;

    protected override void InitHandler()
    {
        base.InitHandler();
        orePerBarUnit = EnvironmentModel.GetUnitModel(Line.Gold.Refinery.OrePerProduct);
    }
}

using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>Its vehicles look the better the more dumpers and lorries the line has.</summary>
public sealed class VehicleLevelService : VehicleService
{
    private UnitModel? dumpersAmountModel;
    private UnitModel? lorriesAmountModel;

    public required UpgradeTypes DumpersAmount { get; init; }

    public required UpgradeTypes LorriesAmount { get; init; }

    protected override int CurrentVisualLevel =>
        Fleet.TierOf((dumpersAmountModel?.Level ?? 1) + (lorriesAmountModel?.Level ?? 1)) - 1;

    protected override void InitHandler()
    {
        dumpersAmountModel = EnvironmentModel.GetUnitModel(DumpersAmount);
        lorriesAmountModel = EnvironmentModel.GetUnitModel(LorriesAmount);
        Follow(dumpersAmountModel?.Update, _ => VisualHandler());
        Follow(lorriesAmountModel?.Update, _ => VisualHandler());
        base.InitHandler();
    }
}

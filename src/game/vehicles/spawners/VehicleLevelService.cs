using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>Its vehicles look the better the more dumpers and lorries the line has.</summary>
public sealed class VehicleLevelService : VehicleService
{
    public required UpgradeTypes DumpersAmount { get; init; }

    public required UpgradeTypes LorriesAmount { get; init; }

    protected override int CurrentVisualLevel =>
        Fleet.TierOf(EnvironmentModel.GetLevel(DumpersAmount) + EnvironmentModel.GetLevel(LorriesAmount)) - 1;

    protected override void InitHandler()
    {
        Follow(EnvironmentModel.GetUnitModel(DumpersAmount)!.Update, _ => VisualHandler());
        Follow(EnvironmentModel.GetUnitModel(LorriesAmount)!.Update, _ => VisualHandler());
        base.InitHandler();
    }
}

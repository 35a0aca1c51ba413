using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Vehicles;

/// <summary>Its vehicles look the better the higher the tier of a building is.</summary>
public sealed class VehicleTierService : VehicleService
{
    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    public required UpgradeGroups TierType { get; init; }

    protected override int CurrentVisualLevel => TiersModel.GetTierLevel(TierType);

    protected override void InitHandler()
    {
        TiersModel.OnTierLevelChange.Add(TierHandler);
        base.InitHandler();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        TiersModel.OnTierLevelChange.Remove(TierHandler);
    }

    private void TierHandler(UpgradeGroups group)
    {
        if (group == TierType)
        {
            VisualHandler("");
        }
    }
}

using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps the totals as they are.</summary>
public sealed class GeneralStatisticsMediator : Mediator<GeneralStatisticsPanel>
{
    [Inject]
    public ProductionStatisticModel Model { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(Model.ChangedProdLineIncome, UpdateGeneralIncome);
        View.Follow(Model.UpdateBuildingAbility, UpdateVehicleAmount);
        UpdateGeneralIncome(BuildingsGroups.None);
        UpdateVehicleAmount();
    }

    private void UpdateGeneralIncome(BuildingsGroups line)
    {
        if (line == BuildingsGroups.None)
        {
            View.SetGeneralIncomeText(Model.GetCurrentIncome(line));
            View.SetIncomeOfExchange(Model.IncomeOfExchange);
        }
    }

    private void UpdateVehicleAmount() => View.SetVehiclesAmount(Model.GetTotalVehicleAmount());
}

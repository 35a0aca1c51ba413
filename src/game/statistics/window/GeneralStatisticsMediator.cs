using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps the totals as they are.</summary>
public sealed class GeneralStatisticsMediator(ProductionStatisticModel model) : Mediator<GeneralStatisticsPanel>
{
    public override void OnRegister()
    {
        View.Follow(model.ChangedProdLineIncome, UpdateGeneralIncome);
        View.Follow(model.UpdateBuildingAbility, UpdateVehicleAmount);
        UpdateGeneralIncome(BuildingsGroups.None);
        UpdateVehicleAmount();
    }

    private void UpdateGeneralIncome(BuildingsGroups line)
    {
        if (line == BuildingsGroups.None)
        {
            View.SetGeneralIncomeText(model.GetCurrentIncome(line));
            View.SetIncomeOfExchange(model.IncomeOfExchange);
        }
    }

    private void UpdateVehicleAmount() => View.SetVehiclesAmount(model.GetTotalVehicleAmount());
}

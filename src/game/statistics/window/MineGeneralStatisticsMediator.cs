using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a line's income as it is, and finds out whether it is the best one.</summary>
public sealed class MineGeneralStatisticsMediator : Mediator<MineGeneralStatisticsPanel>
{
    [Inject]
    public ProductionStatisticModel Model { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(Model.ChangedProdLineIncome, UpdateIncome);
        View.Follow(Model.UpdateBuildingAbility, UnlockCheck);
        UnlockCheck();
    }

    /// <summary>A change of any line can make another one the best.</summary>
    private void UpdateIncome(BuildingsGroups line) => UnlockCheck();

    private void UnlockCheck()
    {
        if (!Model.IsUnlockedGroup(View.Group))
        {
            View.Deactivate();
            return;
        }

        View.SetValue(Model.GetCurrentIncome(View.Group));

        if (Model.TopProdLineIncome(View.Group))
        {
            View.SetAsBestMine();
        }
        else
        {
            View.Activate();
        }
    }
}

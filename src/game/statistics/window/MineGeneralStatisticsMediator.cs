using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a line's income as it is, and finds out whether it is the best one.</summary>
public sealed class MineGeneralStatisticsMediator(ProductionStatisticModel model) : Mediator<MineGeneralStatisticsPanel>
{
    public override void OnRegister()
    {
        View.Follow(model.ChangedProdLineIncome, UpdateIncome);
        View.Follow(model.UpdateBuildingAbility, UnlockCheck);
        UnlockCheck();
    }

    /// <summary>A change of any line can make another one the best.</summary>
    private void UpdateIncome(BuildingsGroups line) => UnlockCheck();

    private void UnlockCheck()
    {
        if (!model.IsUnlockedGroup(View.Group))
        {
            View.Deactivate();
            return;
        }

        View.SetValue(model.GetCurrentIncome(View.Group));

        if (model.TopProdLineIncome(View.Group))
        {
            View.SetAsBestMine();
        }
        else
        {
            View.Activate();
        }
    }
}

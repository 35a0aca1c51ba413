namespace Shaftwell.Shop;

/// <summary>Knows what comes with the Christmas look. It is the same at either price.</summary>
public sealed class SkinPackRewardsMediator(SkinPackOfferCalendar calendar) : Mediator<SkinPackRewardsView>
{
    public override void OnRegister()
    {
        foreach (var reward in calendar.DefaultBundle?.Rewards ?? [])
        {
            View.AddReward(reward);
        }
    }
}

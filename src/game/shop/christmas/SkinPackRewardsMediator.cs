using Contexts.Injection;
using Contexts.Views;

namespace Shaftwell.Shop;

/// <summary>Knows what comes with the Christmas look. It is the same at either price.</summary>
public sealed class SkinPackRewardsMediator : Mediator<SkinPackRewardsView>
{
    [Inject]
    public SkinPackOfferCalendar Calendar { get; set; } = null!;

    public override void OnRegister()
    {
        foreach (var reward in Calendar.DefaultBundle?.Rewards ?? [])
        {
            View.AddReward(reward);
        }
    }
}

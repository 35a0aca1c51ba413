using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>What the guest on the helipad offers, and what the player answers. Then the guest leaves.</summary>
public sealed class GuestOffer(
    VIPBonusService service,
    SoftCurrencyIncomeModel incomeModel,
    IMiningRewardService rewardService,
    OpenWindowSignal openWindowSignal)
{
    public PopUpShowEvent OnPopUpShow { get; } = new();

    public PopUpHideEvent OnPopUpClosed { get; } = new();

    /// <summary>The coins that the guest gives, just before the player has them.</summary>
    public Event<double> Paid { get; } = new();

    /// <summary>Whether the player gets the coins without a film, and several times as many with one.</summary>
    public bool TbpuEnable { get; set; }

    /// <summary>How many times as many.</summary>
    public int TbpuMultiplier => service.Config!.TbpuMultiplier;

    /// <summary>Lets the player hear what the guest offers, unless another popup is in the way: then the guest is still to be heard.</summary>
    /// <param name="trigger">What he has tapped.</param>
    /// <param name="openParameter">The same for the reports of films.</param>
    public void ShowPopUp(PopUpTrigger trigger, RVParameter openParameter)
    {
        if (!service.IsAllowed() || !service.HelicopterOnHelipad)
        {
            VIPBonusLog.Warning(
                "It's not supposed to be called. Call Police! "
                + $"IsAllowed: {service.IsAllowed()}. helicopterOnHelipad: {service.HelicopterOnHelipad}");
            return;
        }

        openWindowSignal.Dispatch<VIPBonusPopUp>(options: new VipBonusOptions
        {
            IsWanted = () => service.HelicopterOnHelipad,
            RvOpenParameter = openParameter,
            Heard = () => AwaitAnswer(trigger),
        });
    }

    /// <summary>Draws how many coins the guest gives: the income of some minutes.</summary>
    public double GetRewards() =>
        service.Config!.DrawFactor() * incomeModel.IncomePerMinute * service.Config.HighArriveTime / Countdown.Minute;

    /// <summary>Pays what the guest gives.</summary>
    public void ClaimReward(double reward)
    {
        Paid.Raise(reward);
        rewardService.AddCoins(reward);
        VIPBonusLog.Info($"Claim reward {reward}");
    }

    /// <summary>The guest has his answer.</summary>
    public void PopUpClosed(PopUpResult result)
    {
        service.FlyOutHelicopter();
        OnPopUpClosed.Raise(result);
        VIPBonusLog.Info($"Close Pop Up. Result: {result}");
    }

    private void AwaitAnswer(PopUpTrigger trigger)
    {
        service.HoldHelicopter();
        OnPopUpShow.Raise(trigger);
        VIPBonusLog.Info($"Open Pop Up. Triggered by: {trigger}");
    }
}

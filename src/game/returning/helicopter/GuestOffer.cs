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

    /// <summary>The guest has given the player so many coins.</summary>
    public Event<double> Paid { get; } = new();

    /// <summary>Whether the player gets the coins without a film, and several times as many with one.</summary>
    public bool TbpuEnable { get; set; }

    /// <summary>How many times as many.</summary>
    public int TbpuMultiplier => service.Config!.TbpuMultiplier;

    /// <summary>Lets the player hear what the guest offers. From then on the guest waits for his answer.</summary>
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

        service.HoldHelicopter();
        openWindowSignal.Dispatch<VIPBonusPopUp>(options: new VipBonusOptions { RvOpenParameter = openParameter });
        OnPopUpShow.Raise(trigger);
        VIPBonusLog.Info($"Open Pop Up. Triggered by: {trigger}");
    }

    /// <summary>Draws how many coins the guest gives: the income of some minutes.</summary>
    public double GetRewards() =>
        service.Config!.DrawFactor() * incomeModel.IncomePerMinute * service.Config.HighArriveTime / Countdown.Minute;

    /// <summary>Pays what the guest gives. The counter follows when his coins have flown there.</summary>
    public void ClaimReward(double reward)
    {
        rewardService.AddCoins(reward, null, refreshUi: false);
        VIPBonusLog.Info($"Claim reward {reward}");
        Paid.Raise(reward);
    }

    /// <summary>The guest has his answer.</summary>
    public void PopUpClosed(PopUpResult result)
    {
        service.FlyOutHelicopter();
        OnPopUpClosed.Raise(result);
        VIPBonusLog.Info($"Close Pop Up. Result: {result}");
    }
}

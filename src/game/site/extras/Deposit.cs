using Engine;
using Engine.Scene;
using Shaftwell.Production;

namespace Shaftwell.Site;

/// <summary>Coins that come by themselves: so many a minute, paid in halves.</summary>
public sealed class Deposit(UpgradeTypes unit) : ExtraCoins(unit), IUpdate
{
    private const double TimeStepSeconds = 30;

    private double endTime;

    public double DepositIncomePerMinute => Ability;

    public void Update()
    {
        var now = Host.Current.Clock.Time;

        if (now >= endTime)
        {
            endTime = now + TimeStepSeconds;
            Pay(DepositIncomePerMinute / 60 * TimeStepSeconds);
        }
    }

    protected override void Wake() => endTime = Host.Current.Clock.Time + TimeStepSeconds;
}

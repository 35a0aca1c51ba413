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

    public double DepositIncomePerSecond => DepositIncomePerMinute / 60;

    /// <summary>One that brings nothing yet keeps its time all the same.</summary>
    public bool HaveDeposit => DepositIncomePerMinute >= 0;

    public void Update()
    {
        var now = Host.Current.Clock.Time;

        if (now >= endTime && HaveDeposit)
        {
            endTime = now + TimeStepSeconds;
            AddCoinsFromDeposit();
        }
    }

    protected override void Wake() => endTime = Host.Current.Clock.Time + TimeStepSeconds;

    private void AddCoinsFromDeposit() => Pay(DepositIncomePerSecond * TimeStepSeconds);
}

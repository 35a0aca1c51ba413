using Shaftwell.Production;

namespace Shaftwell.Site;

/// <summary>Coins that come by themselves: so many a minute, paid in halves. Who buys more of them sees the next half at once.</summary>
public sealed class Deposit(UpgradeTypes unit) : ExtraCoins(unit), IUpdate
{
    private const double TimeStepSeconds = 30;

    /// <summary>By then the row has answered, and a held price has bought its last level.</summary>
    private const double SecondsAfterPurchase = 0.8;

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

    protected override void Wake()
    {
        endTime = Host.Current.Clock.Time + TimeStepSeconds;
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, PaySoon);
    }

    private void PaySoon(UnitModel bought)
    {
        if (bought.Type == Unit)
        {
            endTime = Host.Current.Clock.Time + SecondsAfterPurchase;
        }
    }

    private void AddCoinsFromDeposit() => Pay(DepositIncomePerSecond * TimeStepSeconds);
}

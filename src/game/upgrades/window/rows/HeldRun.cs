using Shaftwell.Boosters;
using Shaftwell.Hud;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>
/// Follows what a finger buys that stays on a price. It buys all that shines, and what costs next to nothing; what costs many coins resists it. Before
/// anything else the price lets the finger go, and each further press sells a single level.
/// </summary>
internal sealed class HeldRun(UpgradeRow row) : View, IUpdate
{
    /// <summary>So many seconds a finger stays for a level that takes all of the player's coins: another price may pay even better.</summary>
    private const double ResistanceOfAllCoins = 1.5;

    /// <summary>A level that takes no more than this part of his coins costs next to nothing.</summary>
    private const double ShareForTrifles = 0.02;

    /// <summary>In a sale, which lowers only the next few prices, he wants to choose what he buys.</summary>
    private const double ResistanceInSale = 0.7;

    /// <summary>A finger that is up again by then has only tapped slowly, and wants one level.</summary>
    private const double SecondsUntilFelt = 0.3;

    /// <summary>When the finger that lies on the price has last bought something, if it has, or come back to it.</summary>
    private double? saleTime;

    /// <summary>Whether the latest level was worth its price.</summary>
    private bool wasFair;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public RowPeakSignal RowPeakSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether the finger has bought something, and still lies on the price.</summary>
    private bool IsBuying => saleTime != null && row.Button.Control.State == ControlState.Pressed;

    /// <summary>To be called with each purchase, whether a finger stays there or not.</summary>
    /// <param name="isFair">Whether its coins were worth the price.</param>
    public void GoOn(bool isFair)
    {
        (saleTime, wasFair) = (Now, isFair);
        StartRoutine(AnswerSoon());
    }

    public void Update()
    {
        if (IsBuying && wasFair)
        {
            // The sum stays until the finger goes, however slowly levels come: the player reads there what all of them bring.
            Host.Current.Scene.FirstRunning<IncomeSum>()?.Stay();
        }

        var seconds = FindResistance();
        var isFelt = seconds > 0 && Now > saleTime + SecondsUntilFelt;
        row.Button.Effort = isFelt ? Math.Min(1, (Now - saleTime!.Value) / seconds) : 0;
    }

    protected override void Wake()
    {
        var button = row.Button.Control;
        button.Resistance = FindResistance;
        button.OnPointerDown.Add(_ => saleTime = null);
        button.OnPointerEnter.Add(_ => saleTime = saleTime == null ? null : Now);
    }

    /// <summary>How many seconds a finger has to stay before it gets the next level; 0 if the price does not resist.</summary>
    private double FindResistance()
    {
        if (!IsBuying
            || row.Offer is not { } unit
            || unit.UpgradeCost > Player.Coins)
        {
            return 0;
        }

        if (EndsBefore(unit))
        {
            return double.PositiveInfinity;
        }

        var seconds = (Sale.IsBoosterActivated ? ResistanceInSale : 0) + (ResistanceOfAllCoins * unit.UpgradeCost / Player.Coins);
        return seconds > SecondsUntilFelt ? seconds : 0;
    }

    /// <summary>Whether the finger would buy the next level only by mistake.</summary>
    private bool EndsBefore(UnitModel unit) => !row.Button.Shines && unit.UpgradeCost > ShareForTrifles * Player.Coins;

    /// <summary>Why the finger does not get the next level; nothing if it does.</summary>
    private Reason? FindObjection(UnitModel next) =>
        next.UpgradeCost > Player.Coins ? new Reason(Savings.TellLack(next.UpgradeCost))
        : EndsBefore(next) ? row.Button.Reason
        : null;

    /// <summary>Waits for the next frame: only then income and price have followed the purchase.</summary>
    private IEnumerator<Wait> AnswerSoon()
    {
        yield return Wait.NextFrame;

        if (row.State == RowState.Complete)
        {
            row.Crown();
            RowPeakSignal.Dispatch();
        }
        else
        {
            yield return Wait.Seconds(SecondsUntilFelt);

            if (IsBuying && row.Offer is { } next && FindObjection(next) is { } why)
            {
                row.Button.SayNo(why);
            }
        }
    }
}

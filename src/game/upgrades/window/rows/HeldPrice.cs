using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Input;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A finger that stays on a price buys on. If only his coins have run out, the next ones buy on. But it sells nothing by mistake: as soon
/// as the next step is not what he came for, it lets go, and a tap that comes right after the last one does nothing.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
internal sealed class HeldPrice(UpgradeRow row) : View
{
    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    /// <summary>Something else that costs more than this part of his coins is not bought by the way.</summary>
    private const double Part = 1 / 3.0;

    /// <summary>In which he sees that the price has changed.</summary>
    private const double SecondsToSee = 0.7;

    /// <summary>So calm that the player can stop at any level.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>
    /// Nobody wants to think about the levels of which he could buy dozens, and after a night there are a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Quick = Calm with
    {
        DelayMinSec = 0.1, DelayMaxSec = 0.02, SpeedUpDurationSec = 1.5,
    };

    /// <summary>Has bought here and is still down. A tap, which buys only when it ends, has let go by then.</summary>
    private Pointer? buyer;

    /// <summary>What has brought him coins here, and when.</summary>
    private (UnitModel? Unit, double Time) liked;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    private double Lack => row.Offer?.UpgradeCost - Player.Coins ?? 0;

    private bool IsHardlyFelt => row.Offer?.UpgradeCost * SmallChange <= Player.Coins;

    /// <summary>Whether he has just got coins here, and now the price brings none, or is much for something else.</summary>
    private bool IsSurprise => Now < liked.Time + SecondsToSee && !IsHardlyFelt && row.Offer is { } unit
        && (!row.Button.IsHelpful || (unit != liked.Unit && unit.UpgradeCost > Part * Player.Coins));

    protected override void Wake()
    {
        var control = row.Button.Control;
        Pointer? holder = null;
        row.Sold.Add(() =>
        {
            buyer = holder;
            liked = row.Button.BringsCoins ? (row.Offer, Now) : default;
        });
        control.OnPointerDown.Add(finger =>
        {
            holder = finger;
            SetPace();

            if (IsSurprise)
            {
                row.Button.Shake();
            }

            if (IsSurprise || Lack > 0)
            {
                finger.ForgoClick();
            }

            StartRoutine(BuyOnWithNextCoins());
        });
        control.OnPointerUp.Add(_ =>
        {
            buyer = holder = null;
            StopRoutines();
        });
        Follow(Income.Update, _ =>
        {
            SetPace();

            if (buyer != null && IsSurprise)
            {
                buyer.LetGo();

                if (!row.Button.IsHelpful)
                {
                    row.Tell(new Reason(Localization.GetTranslation("upgrade_next_level", row.Button.Reason?.Text)));
                }

                SoundManager.Instance?.PlaySound(Sounds.Notice);
            }
        });
    }

    private void SetPace() => row.Button.Control.HoldRepetitiveConfigs = IsHardlyFelt ? Quick : Calm;

    /// <summary>The button sells by itself until his coins run out.</summary>
    private IEnumerator<Wait> BuyOnWithNextCoins()
    {
        while (Lack <= 0)
        {
            yield return Wait.NextFrame;
        }

        row.Button.Shake();
        Counters.CoinsLacked.Raise();

        while (true)
        {
            if (Lack <= 0)
            {
                row.Button.Control.Click();
            }
            else if (Income.IncomePerSecond > 0)
            {
                row.TellWait(Income.SecondsToEarn(Lack));
            }

            yield return Wait.Seconds(Calm.DelayMinSec);
        }
    }
}

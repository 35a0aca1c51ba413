using Contexts.Injection;
using Engine.Events;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most. He can check it with his eyes: of all prices that he can pay, the one that brings the most
/// coins for its own. Whatever leads him on leads there: the sign that hops over the site, the marks in the windows, and missions
/// that name no building. Only where prices bring little, something else may open the way to more: a next tier, or two purchases that
/// pay together.
/// </summary>
public sealed class Advice
{
    /// <summary>
    /// How much the coins that he still lacks count beside the price. So something that he has to wait for has to be better than what he
    /// can have at once.
    /// </summary>
    private const double WeightOfWaiting = 2;

    /// <summary>Between two that are almost as good he stays in the building where he bought last.</summary>
    private const double WeightOfStaying = 1.15;

    private Choice[]? compared;
    private Tip? best;
    private Building? latest;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IPlayerModel Player { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    /// <summary>Whether the player would soon lose whatever he bought now. Then nothing is advised.</summary>
    public bool IsTooLate
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                compared = null;
                Changed.Raise();
            }
        }
    }

    /// <summary>Something else may be best now, though the income is as it was.</summary>
    public Event Changed { get; } = new();

    /// <summary>What to buy next; nothing while there is nothing sensible for sale.</summary>
    public Tip? Best
    {
        get
        {
            if (compared != Prospects.Choices)
            {
                Take(Choose());
            }

            return best;
        }
    }

    /// <summary>Where that is, or else what holds up the best line: a mission has to lead somewhere.</summary>
    public Building MostHelpful => Best?.Building ?? Income.Bottleneck;

    [PostConstruct]
    public void FollowPlayer()
    {
        Player.ChangeEvent.Add(AmountChanged);
        Tiers.OnTierLevelChange.Add(_ => Changed.Raise());

        // The income changes in the same frame, and all is chosen anew.
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(unit => latest = Building.Of(unit.Group));
    }

    /// <summary>What he spends changes the site anyway, and with it everything.</summary>
    private void AmountChanged(string what, double difference)
    {
        if (difference > 0 && compared == Prospects.Choices && Choose() is var tip && tip != best)
        {
            Take(tip);
            Changed.Raise();
        }
    }

    /// <summary>Two that only pay together have to wait until he can pay both.</summary>
    private Tip? Choose() => IsTooLate ? null : Prospects.Choices
        .Where(choice => choice.Tip.With == null || choice.Price <= Player.Coins)
        .MaxBy(ValueOf)?.Tip;

    private void Take(Tip? tip) => (compared, best) = (Prospects.Choices, tip);

    /// <summary>What it is worth for each coin.</summary>
    private double ValueOf(Choice choice) => choice.Worth * (choice.Tip.With == null && choice.Tip.Building == latest ? WeightOfStaying : 1)
        / (choice.Price + (WeightOfWaiting * Math.Max(0, choice.Price - Player.Coins)));
}

using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>A building that is bought once: the mini mine, and the mines of the other lines.</summary>
/// <param name="mine">What it is. It has an offer.</param>
public sealed class BuildingModel(Building mine) : Model
{
    /// <summary>The change that tells of a purchase, also of one that was kept.</summary>
    public const string Purchase = "upgrade";

    /// <summary>The player is told that it is new, or knows it now.</summary>
    public const string News = "news";

    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IRewardService RewardService { get; set; } = null!;

    public Building Mine { get; } = mine;

    public UpgradeGroups Group => Mine.Group;

    /// <summary>All buildings that come with it, itself among them.</summary>
    public IReadOnlyList<UpgradeGroups> Groups { get; } =
        [.. Building.All.Where(building => building.BoughtWith == mine).Select(static building => building.Group)];

    /// <summary>In coins.</summary>
    public double Cost { get; init; }

    /// <summary>The rank that the player needs.</summary>
    public int RequirementLevel => Mine.Offer!.Rank;

    /// <summary>The rank from which the player is shown that it can be bought.</summary>
    public int TutorialLevelCondition { get; init; }

    public IReadOnlyList<ConditionRule> Conditions { get; init; } = [];

    /// <summary>The lessons that begin when it can be bought.</summary>
    public IReadOnlyList<string> TutorialMineIds => Mine.Offer!.Lessons;

    /// <summary>The window that sells it.</summary>
    public Type? PopupType { get; init; }

    /// <summary>Where the camera flies when it is bought.</summary>
    public Vector3 CameraPosOverMine { get; init; }

    /// <summary>Where it flies from there; nowhere if this is zero.</summary>
    public Vector3 CameraPosOverFactory { get; init; }

    /// <summary>The units that count its vehicles. It comes with one of each.</summary>
    public IReadOnlyList<UpgradeTypes> VehicleTypes { get; } = mine == mine.Line!.MiniMine
        ? [UpgradeTypes.MiniMineTrolleyAmount]
        : [.. mine.Line.Warehouse.Fleets.Select(static fleet => fleet.Amount)];

    public bool Bought { get; set; }

    /// <summary>Whether the player has looked at what it takes, since his rank suffices for it.</summary>
    public bool IsKnown { get; set; }

    /// <summary>Whether a rank has brought it, and the player has not looked yet at what it takes.</summary>
    public bool IsNew => !Bought && !IsKnown && ValidLevel();

    public ItemState State => Bought
        ? ItemState.AVAILABLE
        : AreConditionsMet && ValidLevel() ? ItemState.UNLOCKED : ItemState.LOCKED;

    /// <summary>Switches the building on in the scene. Raised when it is bought, and at each start afterwards.</summary>
    public Event UnlockMineEvent { get; } = new();

    private (Sprite? Picture, string Amount) Price => (Icons.Coin, StringHelper.ToIdleFormat(Cost));

    private bool AreConditionsMet => Conditions.All(static condition => condition.Guard());

    /// <summary>Whether the player's rank suffices.</summary>
    public bool ValidLevel() => PlayerModel.Level >= RequirementLevel;

    public bool CanBuy() => State == ItemState.UNLOCKED && PlayerModel.Coins >= Cost;

    /// <summary>What the player still has to get, each with its picture, and the price.</summary>
    public IReadOnlyList<(Sprite? Picture, string Amount)> ListNeeds() =>
    [
        .. from condition in Conditions
           where !condition.Guard()
           select (condition.Icon, string.Join("/", condition.Target())),
        Price,
    ];

    /// <summary>What it takes from whoever has nothing yet.</summary>
    public IReadOnlyList<(Sprite? Picture, string Amount)> ListAllNeeds() =>
        [.. Conditions.Select(static condition => (condition.Icon, $"{condition.Needed}")), Price];

    /// <summary>The player is shown that he can have it now.</summary>
    public void Announce() => Update.Raise(News);

    /// <summary>The player looks at what it takes.</summary>
    public void Know()
    {
        if (IsNew)
        {
            IsKnown = true;
            Update.Raise(News);
        }
    }

    public void Buy()
    {
        if (CanBuy() && RewardService.TryWithdrawCoins(Cost))
        {
            Bought = true;
            Update.Raise(Purchase);
        }
    }
}

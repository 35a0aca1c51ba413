using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Shows in the head of the tier window how far the next tier is, and sells it there at the end of the way.</summary>
internal sealed class NextTierView(TierHead head) : View
{
    private readonly NextTierPromise promise = new(head);
    private readonly NextTierLesson lesson = new(head);
    private TierWay? way;
    private int shownTier;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public Assortment Assortment { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    /// <summary>It may be for sale now, or need something else.</summary>
    public Event Changed { get; } = new();

    /// <summary>Whether the player's rank is missing, so that purchases alone don't lead to it.</summary>
    public bool WaitsForRank => MissingRank != null;

    /// <summary>The rank that it needs, or else the coins: whoever buys for it wants to know before.</summary>
    public Reason Condition => NameMissingRank("prestige_level") is { } rank
        ? new Reason(rank, Icons.Lock)
        : new Reason(StringHelper.ToIdleFormat(TiersModel.GetNextTierPrice()), Icons.Coin);

    private int? MissingRank => Assortment.FindMissingRank(Building.Of(Group));

    /// <summary>A warehouse sells none, and may be chosen already while the window of another building closes.</summary>
    private bool SellsTiers => TiersModel.IsValid(Group);

    private UpgradeGroups Group => TiersModel.CurrentUpgradeGroup;

    public void Show(TierWay newWay)
    {
        way = newWay;
        ShowTier();
        ShowWay();
        head.Progressbar.Complete();
    }

    /// <summary>Builds the next tier, or says that the player has too little.</summary>
    public void Buy()
    {
        if (TiersModel.CanUpgradeCurrentTier())
        {
            TiersModel.UpgradeCurrentTierLevel();
        }
        else
        {
            head.NextTier.SayNo(Savings.TellLack(TiersModel.GetNextTierPrice()));
            Counters.CoinsLacked.Raise();
        }
    }

    /// <summary>Whether the next tier waits for what a row sells.</summary>
    public bool NeedsMoreOf(UpgradeRow row) => row.State == way?.Missing;

    protected override void Wake()
    {
        SceneObject.Add(promise);
        SceneObject.Add(lesson);
        head.NextTier.Button.Control.Clicked.Add(Buy);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => GoOn());
        Follow(PlayerModel.Update, nameof(PlayerModel.Coins), ShowWhetherAffordable);
        Follow(PlayerModel.Update, nameof(PlayerModel.Level), ShowWay);
    }

    /// <summary>Writes which rank the next tier needs, unless the player has it.</summary>
    /// <param name="text">The key of the text for a rank.</param>
    private string? NameMissingRank(string text) =>
        MissingRank is { } rank ? Localization.GetTranslation(text, rank) : null;

    /// <summary>The player has come further.</summary>
    private void GoOn()
    {
        var wasOffered = head.OffersNextTier;
        ShowWay();

        if (!wasOffered && head.OffersNextTier)
        {
            head.OpenNextTier();
        }

        // Only a warehouse grows without being asked to.
        if (way?.Tier > shownTier)
        {
            ShowTier();
            head.Celebrate();
        }
    }

    private void ShowWay()
    {
        ShowProgress();
        UpdateTierButtonText();
        head.MarkNextTier();

        if (SellsTiers)
        {
            Changed.Raise();
        }
    }

    private void ShowTier()
    {
        shownTier = way!.Tier;
        var look = BuildingLook.Of(Group);
        var (picture, next) = (look.PictureOf(shownTier), look.PictureOf(shownTier + 1));
        head.Tier = Localization.GetTranslation("upgrade_build_stage_bar", shownTier);
        head.Picture = picture;
        head.NextPicture = shownTier < way.LastTier && next != picture ? next : null;
    }

    /// <summary>
    /// Says how much has to be bought for the next tier; at its end, how much of all is bought. A rank that is missing comes
    /// first: with it the site begins anew, so whoever buys for the tier alone would lose that.
    /// </summary>
    private void ShowProgress()
    {
        if (way == null)
        {
            return;
        }

        if (MissingRank is { } rank)
        {
            head.Progressbar.Value = 0;
            head.Progressbar.Text =
                "<sprite=11> " + Localization.GetTranslation("upgrade_tier_needs_rank", way.Tier + 1, rank);
        }
        else
        {
            head.Progressbar.Value = way.Progress;
            head.Progressbar.Text = way.Text;
        }
    }

    private void UpdateTierButtonText()
    {
        head.OffersNextTier = way is { IsDone: true } && SellsTiers;

        if (!head.OffersNextTier)
        {
            return;
        }

        if (NameMissingRank("reach_x_rank") is { } reason)
        {
            head.NextTier.Refuse("<sprite=11> " + reason);
            return;
        }

        head.NextTier.Offer(
            Localization.GetTranslation("upgrade_build_unlock_buttion", way!.Tier + 1),
            TiersModel.GetNextTierPrice());
        promise.Write();
        ShowWhetherAffordable();
        lesson.Prepare();
    }

    private void ShowWhetherAffordable() => head.NextTier.IsAffordable = TiersModel.CanUpgradeCurrentTier();
}

using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>The chest below an evening sky, and each thing that it throws out: all that one sees while it is emptied.</summary>
internal sealed class ChestStage : Element
{
    /// <summary>Seconds from a tap until its card has come to rest and begins to count.</summary>
    public const double CountDelay = 0.35;

    /// <summary>Where the middle of the chest is while it is closed, seen from the foot of the screen.</summary>
    public static readonly Vector2 ClosedPlace = new(0, 735);

    private static readonly Vector2 Centre = new(0.5f);
    private static readonly Vector2 OpenPlace = new(0, 305);
    private static readonly Vector2 CardPlace = new(0, 235);

    private static readonly Dictionary<Rarity, SoundProfile> CardSounds = new()
    {
        [Rarity.Common] = Sounds.CommonCard,
        [Rarity.Rare] = Sounds.RareCard,
        [Rarity.Epic] = Sounds.EpicCard,
        [Rarity.Legendary] = Sounds.LegendaryCard,
    };

    private readonly Rays rays = new(0xFFC04A) { Anchor = Anchor.Bottom, Pivot = Centre, Offset = ClosedPlace, Alpha = 0.4f };
    /// <summary>Shines behind the card of somebody legendary, as long as it is there.</summary>
    private readonly Rays gold = new(0xFFE27A) { Offset = CardPlace, Alpha = 0 };
    private readonly Confetti paper = new(90, speed: 3000) { Offset = CardPlace };
    private readonly ChestRender chestRender = new() { Anchor = Anchor.Bottom, Pivot = Centre, Offset = ClosedPlace };
    private readonly Element cards = new() { Anchor = Anchor.Fill };
    private readonly Label rewardsLeftText = new() { Style = Letters.Title, Anchor = Anchor.Fill };
    private readonly Graphic rewardsLeftTransform = new()
    {
        Anchor = Anchor.Bottom, Pivot = Centre, Offset = ClosedPlace + new Vector2(262, -225), Size = new Vector2(122),
        Scale = Vector3.Zero, Look = Boxes.Button(Tones.Red, 0, BoxLook.Round),
    };

    private readonly TitleSign sign = new()
    {
        Anchor = Anchor.Top, Offset = new Vector2(0, -180), Size = new Vector2(646, 136), Active = false,
    };

    private readonly Label rankText = new()
    {
        Style = Letters.Title with { Size = 54, Colour = Inks.Gold }, Anchor = Anchor.Top, Offset = new Vector2(0, -330),
    };

    private readonly Label chestName = new()
    {
        Style = Letters.Title with { Size = 60 }, Anchor = Anchor.Top, Offset = new Vector2(0, -42), Alpha = 0,
    };

    private readonly Label hint = new()
    {
        Style = Letters.Bright with { Size = 58 }, Anchor = Anchor.Bottom, Offset = new Vector2(0, 20), Alpha = 0,
    };

    private readonly Label detailedInfoText = new()
    {
        Style = Letters.Caption, Align = Placing.Start, Anchor = Anchor.TopLeft, Offset = new Vector2(20, -20),
    };

    private readonly Fill flash = new() { Anchor = Anchor.Fill, Alpha = 0, Tint = 0xFFE9A0, Blend = Blend.Add };
    private RevealedCard? card;

    public ChestStage()
    {
        Anchor = Anchor.Fill;
        rewardsLeftTransform.Add(rewardsLeftText);
        Add(new Graphic { Anchor = Anchor.Fill, Look = TreasureSky.Evening });
        Add(rays);
        Add(gold);
        Add(paper);
        Add(chestRender);
        Add(rewardsLeftTransform);
        Add(cards);
        Add(sign);
        Add(rankText);
        Add(chestName);
        Add(hint);
        Add(detailedInfoText);
        Add(flash);
    }

    /// <summary>How many things are still in the chest.</summary>
    public int RewardsLeft
    {
        set
        {
            rewardsLeftText.Text = value.ToString();
            rewardsLeftTransform.Active = value > 0;
            hint.Text = Localization.GetTranslation(value > 0 ? "chest_tap_next" : "chest_tap_continue");
        }
    }

    /// <summary>Shows the closed chest, which trembles.</summary>
    /// <param name="chest">What the player has got.</param>
    /// <param name="rank">The one that he has got it for, if he has.</param>
    /// <param name="opened">Is called when the lid flies up.</param>
    public void Show(AnimatedChestReward chest, int? rank, Action opened)
    {
        sign.Active = true;
        chestName.Text = sign.Text = RewardLook.OfKind(chest.ChestType).Name;
        rankText.Text = rank == null ? "" : Localization.GetTranslation("prestige_level", rank);
        detailedInfoText.Text = chest.DetailedInfo;
        rewardsLeftTransform.AnimateScale(1).After(0.1).Over(0.2).With(Ease.OutBack);
        chestRender.SwitchChest(chest.ChestType);

        if (rank != null)
        {
            chestRender.Burst();
        }

        // The chest of a rank has been there already.
        chestRender.Tremble(rank == null ? 0.5f : 1.07f, () =>
        {
            Open();
            opened();
        });
    }

    /// <summary>The chest answers a tap.</summary>
    public void PlayResponceAnimation() => chestRender.PlayResponceAnimation();

    /// <summary>Makes room for the next card.</summary>
    /// <param name="isLegendary">Whether the light is golden that it comes into.</param>
    public void Clear(bool isLegendary = false)
    {
        gold.AnimateAlpha(isLegendary ? 1 : 0).Over(0.4);

        if (card is { } old)
        {
            old.CompleteCount();
            old.AnimateOffset(new Vector2(-1300, 420)).Over(0.2).With(Ease.InQuad).Then(old.Destroy);
            card = null;
        }
    }

    /// <summary>Lets a card fly out of the chest.</summary>
    /// <param name="reward">What it shows.</param>
    /// <param name="note">What else the player should know of that, if anything.</param>
    public void PlayShowMainUiAnimation(RewardUnitBase reward, string note)
    {
        card = new RevealedCard(reward, note) { Scale = new Vector3(0.01f), Offset = new Vector2(0, -420) };
        cards.Add(card);
        card.AnimateScale(1).After(0.1).Over(0.25).With(Ease.OutBack);

        // If it flew too far as well, it would hide the name of the chest.
        card.AnimateOffset(CardPlace).After(0.1).Over(0.25).With(Ease.OutQuad);
        var rarity = (reward as ManagerCardsReward)?.Subtype ?? Rarity.Common;
        CardSounds[rarity].Play();

        if (rarity == Rarity.Legendary)
        {
            paper.Burst();
        }
    }

    /// <summary>Shows everything once more, side by side.</summary>
    /// <param name="rewards">What the chest held.</param>
    public void ShowRewardSumUi(IReadOnlyList<RewardUnitBase> rewards)
    {
        Clear();
        chestName.AnimateAlpha(0).Over(0.1);
        sign.Text = Localization.GetTranslation("chest_drop_get");
        sign.Offset = new Vector2(0, -40);
        sign.Alpha = 1;
        sign.AnimateScale(1).From(Vector3.Zero).Over(0.25).With(Ease.OutBack);
        chestRender.AnimateOffset(OpenPlace - new Vector2(0, 25)).Over(0.25).With(Ease.InOutQuad);
        chestRender.AnimateScale(0.7f).Over(0.25).With(Ease.InOutQuad);
        var sum = new UiRewardsSum(rewards) { Offset = new Vector2(0, 105) };
        cards.Add(sum);
        sum.Draw();
    }

    private void Open()
    {
        chestRender.PlayOpenAnimation();
        chestRender.AnimateOffset(OpenPlace).Over(0.25).With(Ease.InOutQuad);
        rewardsLeftTransform.AnimateOffset(OpenPlace + new Vector2(176, -148)).Over(0.25).With(Ease.InOutQuad);
        rays.AnimateOffset(OpenPlace).Over(0.25).With(Ease.InOutQuad);
        rays.AnimateAlpha(1).Over(0.3);
        flash.AnimateAlpha(0).From(0.5f).Over(0.25);
        sign.AnimateAlpha(0).Over(0.15);
        rankText.AnimateAlpha(0).Over(0.15);
        chestName.AnimateAlpha(1).After(0.15).Over(0.2);
        hint.AnimateAlpha(1).After(0.6).Over(0.2);
    }
}

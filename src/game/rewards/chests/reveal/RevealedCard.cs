using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>What has just come out of a chest, large enough to be admired.</summary>
internal sealed class RevealedCard : RewardCard
{
    private const float RoomForNote = 170;

    private readonly UiCurrency? count;

    /// <param name="reward">What it is.</param>
    /// <param name="note">What it buys; mostly nothing.</param>
    public RevealedCard(RewardUnitBase reward, string note)
        : base(reward, 25)
    {
        Size = new Vector2(714, 990);

        if (reward is ManagerCardsReward { Manager: { } manager } cards)
        {
            Add(new RewardPicture(reward, Shown.Tone)
            {
                Size = new Vector2(600, cards.CanTrain ? 466 : 630), Offset = new Vector2(0, cards.CanTrain ? 109 : 27),
            });
            Add(new UiManagersCards(cards, manager, Shown) { Anchor = Anchor.Fill });

            if (cards.IsManagerNew)
            {
                Add(new NewFlag(100) { Offset = new Vector2(-176, 462) });
            }

            if (manager.Rarity == Rarity.Legendary)
            {
                Add(new Sparkle(190) { Offset = new Vector2(352, 470) });
                Add(new Sparkle(140, 0.5) { Offset = new Vector2(-370, 210) });
                Add(new Sparkle(160, 0.8) { Offset = new Vector2(372, -60) });
                Add(new Sparkle(180, 0.3) { Offset = new Vector2(-350, -440) });
            }
        }
        else
        {
            // A look can be had only once, so its picture takes the place of the amount.
            var isLook = reward is XmasPackReward;
            var room = note == "" ? 0 : RoomForNote;
            Add(new Label(Shown.Name) { Style = Letters.Title, Width = 620, Offset = new Vector2(0, 414) });
            Add(new RewardPicture(reward, Shown.Tone)
            {
                Size = new Vector2(646, (isLook ? 810 : 662) - room), Offset = new Vector2(0, (isLook ? -46 : 28) + (room / 2)),
            });

            if (!isLook)
            {
                Add(count = new UiCurrency(reward, Shown.Icon) { Offset = new Vector2(0, room - 396) });
            }

            Add(new Label(note)
            {
                Style = Letters.Title with { Size = 66 }, IsSentence = true, Size = new Vector2(640, RoomForNote), Offset = new Vector2(0, -384),
            });
        }
    }

    /// <summary>Whoever taps on before all of it is counted still reads how much it is.</summary>
    public void CompleteCount() => count?.StopAnimations(complete: true);
}

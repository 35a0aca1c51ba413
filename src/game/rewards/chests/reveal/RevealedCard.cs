using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>What has just come out of a chest, large enough to be admired.</summary>
internal sealed class RevealedCard : RewardCard
{
    public RevealedCard(RewardUnitBase reward)
        : base(reward, 25)
    {
        Size = new Vector2(714, 990);

        if (reward is ManagerCardsReward { Manager: { } manager } cards)
        {
            Add(new RewardPicture(reward, Shown.Tone, isHeap: false)
            {
                Size = new Vector2(600, 466), Offset = new Vector2(0, 109),
            });
            Add(new UiManagersCards(cards, manager, Shown) { Anchor = Anchor.Fill });

            if (cards.IsManagerNew)
            {
                Add(new NewFlag(100) { Offset = new Vector2(-176, 462) });
            }
        }
        else
        {
            // A look can be had only once, so its picture takes the place of the amount.
            var isLook = reward is XmasPackReward;
            Add(new Label(Shown.Name) { Style = Letters.Title, Width = 620, Offset = new Vector2(0, 414) });
            Add(new RewardPicture(reward, Shown.Tone, isHeap: true)
            {
                Size = new Vector2(646, isLook ? 810 : 662), Offset = new Vector2(0, isLook ? -46 : 28),
            });

            if (!isLook)
            {
                Add(new UiCurrency(reward, Shown.Icon) { Offset = new Vector2(0, -396) });
            }
        }
    }
}

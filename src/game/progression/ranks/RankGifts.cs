using System.Numerics;
using Engine.Canvas;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// The chest with which a rank is reached, and what it holds for good. Its coins are told with all others that the rank begins
/// with. Cards of all managers are counted together.
/// </summary>
internal sealed class RankGifts : Card
{
    public RankGifts(IReadOnlyList<RewardUnitBase> gifts)
    {
        Box = Boxes.GoldenCard;
        Padding = new Edges(14, 6, 20, 14);
        Spacing = 8;
        Across = Placing.Middle;
        Add(new Image { Sprite = Icons.ChestGold, Size = new Vector2(128) });

        if (gifts.OfType<ManagerCardsReward>().Sum(static cards => cards.Quantity) is > 0 and var cards)
        {
            AddGift(Icons.Cards, StringHelper.ToIdleFormat(cards));
        }

        foreach (var look in gifts.Where(IsCounted).Select(RewardLook.Of))
        {
            AddGift(look.Icon, look.Amount);
        }
    }

    private static bool IsCounted(RewardUnitBase gift) => gift is not ManagerCardsReward && gift.Kind is not CurrencyType.Soft;

    private void AddGift(Sprite icon, string amount) => Add(new Row
    {
        Share = 1,
        Along = Placing.Middle,
        Across = Placing.Middle,
        Spacing = 6,
        Content = { new Image { Sprite = icon, Size = new Vector2(70) }, new Label(amount) { Style = Letters.Name } },
    });
}

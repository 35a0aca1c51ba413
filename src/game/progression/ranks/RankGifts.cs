using System.Numerics;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What the player gets for his next rank: the coins to begin with before all else, and what else its chest holds. Cards of all
/// managers are counted together.
/// </summary>
internal sealed class RankGifts : Card
{
    /// <param name="start">Knows the coins, those of the chest included.</param>
    /// <param name="gifts">What the chest holds; the first rank has none.</param>
    /// <param name="newTier">The tier that his buildings can reach from then on, if it is a new one.</param>
    public RankGifts(RankStart start, IReadOnlyList<RewardUnitBase> gifts, int? newTier)
    {
        Box = Boxes.GoldenCard;
        Padding = new Edges(20, 16, 20, 24);
        Spacing = 10;
        Across = Placing.Middle;
        Add(new Image { Sprite = gifts.Count > 0 ? Icons.ChestGold : Icons.Coins, Size = new Vector2(230) });
        var others = new Row { Spacing = 30, Along = Placing.Middle };

        if (gifts.OfType<ManagerCardsReward>().Sum(static cards => cards.Quantity) is > 0 and var cards)
        {
            others.Add(MakeGift(Icons.Cards, StringHelper.ToIdleFormat(cards)));
        }

        foreach (var look in gifts.Where(IsOther).Select(RewardLook.Of))
        {
            others.Add(MakeGift(look.Icon, look.Amount));
        }

        var words = new Column { Share = 1, Spacing = 10, Content = { new FasterStart(start, Letters.Better with { Size = 84 }), others } };
        Add(words);

        if (newTier is { } tier)
        {
            words.Add(MakeGift(Line.Gold.Mine.Look.PictureOf(tier), Localization.GetTranslation("upgrade_build_stage_bar", tier)));
        }
    }

    private static bool IsOther(RewardUnitBase gift) => gift is not ManagerCardsReward && gift.Kind is not CurrencyType.Soft;

    private static Row MakeGift(Sprite icon, string amount) => new()
    {
        Along = Placing.Middle,
        Across = Placing.Middle,
        Spacing = 6,
        Content = { new Image { Sprite = icon, Size = new Vector2(70) }, new Label(amount) { Style = Letters.Name } },
    };
}

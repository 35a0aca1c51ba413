using System.Numerics;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>What a rank brings beside its coins: what else its chest holds, and a new tier. Cards of all managers are counted together.</summary>
internal sealed class RankGifts : Card
{
    /// <param name="gifts">What the chest holds.</param>
    /// <param name="newTier">The tier that his buildings can reach from then on, if it is a new one.</param>
    public RankGifts(IReadOnlyList<RewardUnitBase> gifts, int? newTier)
    {
        Padding = new Edges(20, 8, 20, 15);
        Spacing = 26;
        Along = Placing.Middle;
        Add(new Image { Sprite = Icons.ChestGold, Size = new Vector2(100) });

        if (gifts.OfType<ManagerCardsReward>().Sum(static cards => cards.Quantity) is > 0 and var cards)
        {
            AddGift(Icons.Cards, StringHelper.ToIdleFormat(cards));
        }

        foreach (var look in gifts.Where(IsOther).Select(RewardLook.Of))
        {
            AddGift(look.Icon, look.Amount);
        }

        if (newTier is { } tier)
        {
            AddGift(Line.Gold.Mine.Look.PictureOf(tier), Localization.GetTranslation("upgrade_build_stage_bar", tier));
        }
    }

    private static bool IsOther(RewardUnitBase gift) => gift is not ManagerCardsReward && gift.Kind is not CurrencyType.Soft;

    private void AddGift(Sprite icon, string amount) => Add(new Row
    {
        Spacing = 6, Content = { new Image { Sprite = icon, Size = new Vector2(76) }, new Label(amount) { Style = Letters.Option } },
    });
}

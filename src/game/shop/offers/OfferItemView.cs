using System.Numerics;
using Engine.Canvas;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Shop;

/// <summary>One of the things that an offer gives.</summary>
public sealed class OfferItemView : Card
{
    private static readonly TextStyle Wide = Letters.Option;
    private static readonly TextStyle Narrow = Letters.Option with { Size = 38 };

    /// <param name="reward">What it is.</param>
    /// <param name="isNarrow">Whether another one stands beside it.</param>
    public OfferItemView(RewardUnitBase reward, bool isNarrow = false)
    {
        var look = RewardLook.OfKind(reward.Kind);
        Padding = new Edges(14, 10, 22, 17);
        Add(new IconTile { Icon = look.Icon, Tone = look.Tone, Size = new Vector2(126) });
        Add(new Label(Describe(reward, look.Name)) { Style = isNarrow ? Narrow : Wide, Align = Placing.Start, Share = 1 });
    }

    /// <summary>For example "500 Gems" or "x4 Fast-forward #3".</summary>
    private static string Describe(RewardUnitBase reward, string name) => reward switch
    {
        XmasPackReward => name,
        CurrencyReward => $"{reward.Quantity} {name}",
        ManagerCardsReward =>
            $"{reward.Quantity} {Localization.GetTranslation("PopupComponents/shop_offer_item_name_legendary")}",
        FastForwardReward { Subtype: var size } => $"x{reward.Quantity} {name} #{size + 1}",
        _ => $"x{reward.Quantity} {StringHelper.ToPascalCase(name)?.Trim()}",
    };
}

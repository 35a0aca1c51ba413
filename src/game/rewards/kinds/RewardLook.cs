using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Rewards;

/// <summary>How a reward is shown wherever it appears: beside a mission, out of a chest, in an offer.</summary>
/// <param name="NameKey">The text key of its name.</param>
/// <param name="Icon">Its picture, also beside an amount.</param>
/// <param name="Tone">The colour of its card.</param>
/// <param name="Counter">The name of the place that it flies to, if there is one.</param>
public sealed record RewardLook(string NameKey, Sprite Icon, Tone Tone, string Counter = "")
{
    private static readonly RewardLook Unknown = new("", Icons.Gift, Tones.Yellow);

    /// <summary>What is neither a <see cref="Currency"/> nor a <see cref="Good"/>.</summary>
    private static readonly Dictionary<object, RewardLook> Kinds = new()
    {
        [Rarity.Common] = new("Description_manager_2", Icons.CardCommon, Tones.Common),
        [Rarity.Rare] = new("Description_manager_3", Icons.CardRare, Tones.Blue),
        [Rarity.Epic] = new("Description_manager_4", Icons.CardEpic, Tones.Purple),
        [Rarity.Legendary] = new("Description_manager_5", Icons.CardLegendary, Tones.Legendary),
        [ChestTypes.Custom] = new("chest_drop_get", Icons.ChestGold, Tones.Yellow),
        [ChestTypes.Prestige] = new("chest_rank_title", Icons.ChestGold, Tones.Yellow),
        [typeof(VipUpgradeReward)] = new("rank_unlock_booster", Icons.Rocket, Tones.Teal),
        [SkinPackName.Christmas] = new("xmas_offer_name_for_bundle", Icons.XmasTree, Tones.Green),
    };

    /// <summary>What stands alone on a card: a heap where the icon is a single coin.</summary>
    public Sprite Picture { get; init; } = Icon;

    public string Name => NameKey.Length > 0 ? Localization.GetTranslation(NameKey) : "";

    /// <summary>How much it is, such as "1.2K".</summary>
    public string Amount { get; init; } = "";

    public static RewardLook Of(RewardUnitBase reward)
    {
        var look = OfKind(reward.Kind);

        if (reward is ManagerCardsReward { Manager: { } manager })
        {
            var portrait = manager.GetPortrait();
            look = look with { NameKey = "ManagerName/" + manager.Name, Icon = portrait, Picture = portrait };
        }

        return look with { Amount = StringHelper.ToIdleFormat(reward.Quantity) };
    }

    /// <summary>The look of a currency, a rarity or a good, however much it is.</summary>
    public static RewardLook OfKind(object kind) => kind is CurrencyType currency
        ? Currency.Of(currency).Look
        : Good.Find(kind)?.Look ?? Kinds.GetValueOrDefault(kind, Unknown);
}

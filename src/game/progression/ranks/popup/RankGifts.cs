using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>What a rank brings beside its coins: what else its chest holds, and a new tier.</summary>
/// <param name="gifts">What the chest holds.</param>
/// <param name="newTier">The tier that his buildings can reach from then on, if it is a new one.</param>
/// <param name="canTrain">Whether he can train managers then.</param>
internal sealed class RankGifts(IReadOnlyList<RewardUnitBase> gifts, int? newTier, bool canTrain)
    : ThingsCard(Localization.GetTranslation("rank_up_gifts"), [.. List(gifts, newTier, canTrain)])
{
    private static IEnumerable<Thing> List(IReadOnlyList<RewardUnitBase> gifts, int? newTier, bool canTrain)
    {
        // Several cards of the first manager are a single person to whoever has heard nothing of training yet.
        if (!canTrain && gifts.OfType<ManagerCardsReward>().Any())
        {
            yield return new Thing(Icons.Manager, Localization.GetTranslation("manager_place_free"));
        }

        // Later those of all managers are counted together.
        else if (gifts.OfType<ManagerCardsReward>().Sum(static cards => cards.Quantity) is > 0 and var cards)
        {
            yield return new Thing(Icons.Cards, Localization.GetTranslation("rank_up_cards"), StringHelper.ToIdleFormat(cards));
        }

        foreach (var look in gifts.Where(IsOther).Select(RewardLook.Of))
        {
            yield return new Thing(look.Icon, look.Name, look.Amount);
        }

        if (newTier is { } tier)
        {
            yield return new Thing(Line.Gold.Mine.Look.PictureOf(tier), Localization.GetTranslation("upgrade_build_stage_bar", tier));
        }
    }

    private static bool IsOther(RewardUnitBase gift) => gift is not ManagerCardsReward && gift.Kind is not CurrencyType.Soft;
}

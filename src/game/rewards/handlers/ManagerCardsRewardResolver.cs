using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>
/// Finds a manager for cards: another one for each part of a grant. Cards that nobody can take become coins.
/// </summary>
public sealed class ManagerCardsRewardResolver : RewardResolver<ManagerCardsReward>
{
    private readonly List<PersonModel> excludeManagers = [];

    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public IMiningPlayerModel MiningPlayerModel { get; set; } = null!;
    [Inject] public CardsConversionModel CardsConversionModel { get; set; } = null!;

    public override RewardUnitBase Execute()
    {
        var cards = (int)Reward.Quantity;

        if (ChooseManager() is not { } manager)
        {
            return Convert(cards);
        }

        excludeManagers.Add(manager);
        var granted = Math.Min(cards, manager.CardsBankLeft);
        var reward = new ManagerCardsReward(granted, Reward.Subtype) { Manager = manager, IsManagerNew = manager.IsLocked };
        return granted < cards ? new ComboReward([reward, Convert(cards - granted)]) : reward;
    }

    public override void Release() => excludeManagers.Clear();

    private PersonModel? ChooseManager()
    {
        PersonModel[] candidates =
        [
            .. StaffCollectionModel.StaffList.Except(excludeManagers).Where(person =>
                person.Rarity == Reward.Subtype && person.RankRequired <= MiningPlayerModel.Level && person.IsCardsLeft),
        ];

        return candidates.Length == 0 ? null : candidates[Host.Current.Random.Next(candidates.Length)];
    }

    private CurrencyReward Convert(int cards) => new(
        CardsConversionModel.ConvertManagerCardsToSC(Reward.Subtype, cards), CurrencyType.Soft, new AnalyticInfo("", ""));
}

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

    protected override RewardUnitBase Resolve(ManagerCardsReward reward)
    {
        var (cards, rarity) = ((int)reward.Quantity, reward.Subtype);

        if (ChooseManager(rarity) is not { } manager)
        {
            return Convert(cards, rarity);
        }

        excludeManagers.Add(manager);
        var granted = Math.Min(cards, manager.CardsBankLeft);
        var known = new ManagerCardsReward(granted, rarity)
        {
            Manager = manager,
            IsManagerNew = manager.IsLocked,
            CanTrain = MiningPlayerModel.Level >= ManagersUpgradeService.FirstRank,
        };
        return granted < cards ? new ComboReward([known, Convert(cards - granted, rarity)]) : known;
    }

    public override void Release() => excludeManagers.Clear();

    private PersonModel? ChooseManager(Rarity rarity)
    {
        PersonModel[] candidates =
        [
            .. StaffCollectionModel.StaffList.Except(excludeManagers).Where(person =>
                person.Rarity == rarity && person.RankRequired <= MiningPlayerModel.Level && person.IsCardsLeft),
        ];

        return candidates.Length == 0 ? null : candidates[Host.Current.Random.Next(candidates.Length)];
    }

    private CurrencyReward Convert(int cards, Rarity rarity) => new(
        CardsConversionModel.ConvertManagerCardsToSC(rarity, cards), CurrencyType.Soft, new AnalyticInfo("", ""));
}

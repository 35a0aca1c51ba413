using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Shows who works in a place of a building, and leads to the managers.</summary>
public sealed class PersonCardView(ManagerPlace place) : View
{
    private PersonModel? model;

    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IManagerWorth Worth { get; set; } = null!;

    public void SetModel(PersonModel person)
    {
        model = person;
        place.Tone = person.GetRarity().Tone;
        place.PersonName = Localization.GetTranslation("ManagerName/" + person.Name);
        place.Skill = person.Skill.GetSkillIcon();
        place.Work = Localization.GetTranslation("ManagerSkills/" + person.Skill.Description);
        place.Effect = person.DescribeEffect(person.GetCurrentSkillEffect(false));
        place.Who = person.GetPortrait();
        TellIncome();
    }

    /// <summary>Opens the place as soon as the player's rank allows.</summary>
    public void CheckStaffButton(int level) => place.IsOpen = level >= ManagersUpgradeService.FirstRank;

    /// <param name="next">Who could work here next, whether the player has found him or not.</param>
    /// <param name="rank">The player's own.</param>
    public void Clear(PersonModel? next, int rank)
    {
        (place.Who, model) = (null, null);
        place.Missing = next is { IsUnlocked: false } ? next.GetPortrait() : null;
        place.FreeText = next?.RankRequired > rank
            ? Localization.GetTranslation("prestige_level", next.RankRequired)
            : Localization.GetTranslation("manager_place_free");
    }

    protected override void Start()
    {
        Follow(Income.Update, _ => TellIncome());
        place.Button.Clicked.Add(OnClick);
    }

    /// <summary>Later three of them share the room, and the player reads that in their own window.</summary>
    private void TellIncome() =>
        place.Income = model == null || place.IsOpen ? "" : AbilityText.OfIncome(Worth.ShareOf(model));

    /// <summary>When he has looked at his managers, he is back at the building for which he wanted one.</summary>
    private void OnClick()
    {
        if (place.IsOpen)
        {
            OpenWindowSignal.Dispatch<StaffCollectionView>(
                QueueOptions.ForceQueued, new StaffCollectionOptions { Building = TiersModel.CurrentUpgradeGroup });
        }
        else
        {
            place.Nod();
        }
    }
}

using Shaftwell.Production;

namespace GameTests.Production;

public sealed class StaffTests
{
    [Fact]
    public void VeryFirstManagerWorksAtOnce()
    {
        using var run = new GameRun();
        run.Play(6);
        var units = run.Get<EnvironmentModel>();
        var managers = run.Get<IStaffCollectionModel>().StaffList;
        Assert.Equal(Enumerable.Range(1, 46), managers.Select(person => person.Id));
        var capacity = units.GetAbility(UpgradeTypes.GoldMineLargeMine);

        var hugo = managers.Find(person => person.Skill.Specialization == UpgradeTypes.GoldMineLargeMine)!;
        Assert.True(hugo.IsLocked);
        hugo.LevelUpStaff();
        hugo.AssignStaff(true);
        StaffHeadOffice.Instance.UpdateSkillEvent.Raise(hugo.Skill.Specialization);

        Assert.Equal(1.1f, hugo.GetCurrentSkillEffect(true));
        Assert.Equal((10, 20), (hugo.GetCurrentSkillEffect(false), hugo.GetNextSkillEffect(false)));
        Assert.Equal(capacity * 1.1f, units.GetAbility(UpgradeTypes.GoldMineLargeMine));
    }

    [Fact]
    public void CardBankHoldsWhatIsNeitherUsedNorInHand()
    {
        var person = new PersonModel { CardsPerLevel = [1, 2, 4, 8, -1], Level = 2, CardsCurrent = 3 };
        person.SetCardsBankLeft();
        Assert.Equal(15 - 3 - 3, person.CardsBankLeft);
        Assert.Equal((12, -10), (person.ConvertSkillEffectToValue(1.125f), person.ConvertSkillEffectToValue(0.9f)));
    }
}

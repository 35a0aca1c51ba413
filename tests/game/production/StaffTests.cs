using Shaftwell.Production;
using Shaftwell.Rewards;

namespace GameTests.Production;

public sealed class StaffTests : RestartTests
{
    /// <summary>They bring no coins by the minute.</summary>
    private static readonly UpgradeTypes[] Skills =
    [
        UpgradeTypes.GemsPerTime, UpgradeTypes.ExchangeWelcomebackBonus, UpgradeTypes.ExchangeUpgradesCosts, UpgradeTypes.ExchangeFastForwardBonusTime,
    ];

    /// <summary>Three who are at work in a building, by effect and level.</summary>
    private static readonly (float Effect, int Level, Rarity Rarity)[] Team =
        [(1.1f, 2, Rarity.Rare), (1.2f, 5, Rarity.Common), (0.7f, 6, Rarity.Common)];

    [Fact]
    public void VeryFirstManagerWorksAtOnce()
    {
        using var run = Start();
        var units = run.Get<EnvironmentModel>();
        var managers = run.Get<IStaffCollectionModel>();
        Assert.Equal(Enumerable.Range(1, 46), managers.StaffList.Select(person => person.Id));
        var capacity = units.GetAbility(UpgradeTypes.GoldMineLargeMine);

        var bruno = managers.StaffList.Find(person => person.Skill.Specialization == UpgradeTypes.GoldMineLargeMine)!;
        Assert.True(bruno.IsLocked);
        bruno.LevelUpStaff();
        managers.AutoAssignStaff(bruno.Id);

        Assert.Equal(1.1f, bruno.GetCurrentSkillEffect(true));
        Assert.Equal((10, 20), (bruno.GetCurrentSkillEffect(false), bruno.GetNextSkillEffect(false)));
        Assert.Equal(capacity * 1.1, units.GetAbility(UpgradeTypes.GoldMineLargeMine));
    }

    [Fact]
    public void IncomeGrowsByWhatTheNextLevelOfAManagerPromises()
    {
        using var run = Start();
        var (income, worth, managers) = (run.Get<SoftCurrencyIncomeModel>(), run.Get<IManagerWorth>(), run.Get<IStaffCollectionModel>());
        var helpful = 0;

        foreach (var person in managers.StaffList)
        {
            managers.StaffList.ForEach(other => managers.SetStaffAssign(other, false));
            person.Level = 1;
            Assert.Equal(0, worth.GainOf(person));
            managers.SetStaffAssign(person, true);
            run.Play(0.1);
            var (before, gain) = (income.IncomePerMinute, worth.GainOf(person));
            managers.UpgradeStaff(person);
            run.Play(0.1);
            Assert.Equal(before + gain, income.IncomePerMinute, before * 1e-6);
            helpful += gain >= 1 ? 1 : 0;
        }

        Assert.InRange(helpful, 1, managers.StaffList.Count - 1);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void CardBankHoldsWhatIsNeitherUsedNorInHand()
    {
        var person = new PersonModel { CardsPerLevel = [1, 2, 4, 8, -1], Level = 2, CardsCurrent = 3 };
        Assert.Equal(15 - 3 - 3, person.CardsBankLeft);
        Assert.Equal((12, -10), (person.ConvertSkillEffectToValue(1.125f), person.ConvertSkillEffectToValue(0.9f)));
        person.BuyUpgrade();
        Assert.Equal((3, -1, 8), (person.Level, person.CardsCurrent, person.CardsLevelMax));
    }

    [Theory]
    [InlineData(1.15f, 1, Rarity.Common, true)]
    [InlineData(0.8f, 1, Rarity.Common, true)] // lowers a price by more than the weakest raises a value
    [InlineData(1.05f, 9, Rarity.Legendary, false)]
    [InlineData(1.1f, 4, Rarity.Common, true)]
    [InlineData(1.1f, 2, Rarity.Epic, true)]
    [InlineData(1.1f, 2, Rarity.Rare, false)]
    [InlineData(1.3f, 0, Rarity.Legendary, false)] // is not hired yet
    public void FourthManagerTakesThePlaceOfTheWeakest(float effect, int level, Rarity rarity, bool isBetter)
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();
        managers.StaffList = [.. Team.Append((effect, level, rarity)).Select(Create)];
        var changes = 0;
        StaffHeadOffice.UpdateEvent.Add(() => changes++);

        for (var id = 0; id < 4; id++)
        {
            managers.AutoAssignStaff(id);
        }

        Assert.Equal([!isBetter, true, true, isBetter], managers.StaffList.Select(person => person.Assign));
        Assert.Equal(isBetter ? 5 : 3, changes);
    }

    /// <summary>
    /// Whoever has learnt what brings no coins takes the place of one who brings none either, and not of one who knows less but helps the
    /// site. Faster dumpers will do so as soon as there is more to drive.
    /// </summary>
    [Theory]
    [InlineData(UpgradeTypes.ExchangeCoinsTrading, UpgradeTypes.ExchangeUpgradesCosts, UpgradeTypes.ExchangeWelcomebackBonus, UpgradeTypes.ExchangeFastForwardBonusTime)]
    [InlineData(UpgradeTypes.GoldRefineryDumpersMovingSpeed, UpgradeTypes.GoldMineUpgradesCost, UpgradeTypes.GoldMineLargeMine, UpgradeTypes.GemsPerTime)]
    public void NobodyWhoBringsMoreCoinsIsSentHome(UpgradeTypes useful, UpgradeTypes thrifty, UpgradeTypes able, UpgradeTypes trained)
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();
        var team = new[] { (useful, 1), (thrifty, 6), (able, 9), (trained, 3) }.Select(Hire).ToList();
        Assert.Equal([true, false, true, true], team.Select(static person => person.Assign));

        PersonModel Hire((UpgradeTypes Skill, int Level) member)
        {
            var person = managers.StaffList.Find(person => person.Skill.Specialization == member.Skill)!;
            person.Level = member.Level;
            managers.AutoAssignStaff(person.Id);
            return person;
        }
    }

    /// <summary>On a small site they bring more than all vehicles. Others have learnt more than he has, but bring less.</summary>
    [Fact]
    public void WhoeverSellsLeftoversKeepsHisWork()
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();
        run.Unit(Line.Gold.Refinery.Leftovers).Level = 5;

        foreach (var (id, level) in new[] { (10, 1), (7, 6), (8, 8), (6, 9) })
        {
            managers.StaffList[id - 1].Level = level;
            managers.AutoAssignStaff(id);
        }

        Assert.True(managers.StaffList[10 - 1].Assign);
    }

    /// <summary>Whoever is no use next to a master elsewhere takes nobody's place.</summary>
    [Theory]
    [InlineData(8, false)]
    [InlineData(0, true)]
    public void NobodyMakesRoomForWhoChangesNothing(int levelOfMaster, bool isUseful)
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();

        foreach (var (id, level) in new[] { (33, levelOfMaster), (28, 1), (29, 1), (31, 1), (30, 2) })
        {
            managers.StaffList[id - 1].Level = level;
            managers.AutoAssignStaff(id);
        }

        Assert.Equal(isUseful, managers.StaffList[30 - 1].Assign);
        Assert.Equal(3, managers.StaffList.Count(static person => person.Assign && person.Skill.Occupation == UpgradeGroups.Exchange));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewManagerChangesTheTeamOnlyIfThatIsLeftToHim(bool isAutomatic)
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();
        run.Get<IStaffSettingsModel>().IsAutoAssign = isAutomatic;
        var found = managers.StaffList[0];
        run.Get<IMiningRewardService>().AddReward(new ManagerCardsReward(1, found.Rarity) { Manager = found }, resolve: false, showSfx: false);
        Assert.Equal((true, isAutomatic), (found.IsUnlocked, found.Assign));
    }

    [Fact]
    public void BeginnerMakesRoomForWhomThePlayerWantsAndThatIsKept()
    {
        using (var run = Start())
        {
            var managers = run.Get<IStaffCollectionModel>();

            foreach (var (id, level) in new[] { (1, 5), (2, 2), (3, 7), (4, 1) })
            {
                managers.StaffList[id - 1].Level = level;
                managers.AssignStaff(managers.StaffList[id - 1]);
            }

            run.Play(0.05);
        }

        using (var run = Start())
        {
            var managers = run.Get<IStaffCollectionModel>().StaffList;
            Assert.Equal([1, 3, 4], managers.Where(person => person.Assign).Select(person => person.Id));
            Assert.Equal(7, managers[2].Level);
        }
    }

    [Fact]
    public void RatesOfAllMinesFollowTheirManagerAtOnce()
    {
        using var run = Start();
        var managers = run.Get<IStaffCollectionModel>();
        var rate = run.Unit(UpgradeTypes.ExchangeRateDiamond);
        var before = rate.Ability;
        var dora = managers.StaffList.Find(person => person.Skill.Specialization == UpgradeTypes.ExchangeCoinsTrading)!;
        dora.LevelUpStaff();
        managers.AutoAssignStaff(dora.Id);
        Assert.Equal(before * dora.GetCurrentSkillEffect(true), rate.Ability, 1e-6 * before);
    }

    /// <summary>Two have learnt the same. They work in different buildings, so nobody is sent home for the other.</summary>
    [Theory]
    [InlineData(30, 33)]
    [InlineData(33, 30)]
    public void BeginnerChangesNothingNextToAMasterOfTheSameSkill(int master, int beginner)
    {
        using var run = Start();
        var (managers, worth) = (run.Get<IStaffCollectionModel>(), run.Get<IManagerWorth>());
        var trading = run.Unit(UpgradeTypes.ExchangeCoinsTrading);
        var before = trading.Ability;
        Hire(beginner, level: 1);
        Assert.Equal(before * 1.15, trading.Ability, 1e-6);
        var promised = worth.CoinsOf(Hire(master, level: 8, isAtWork: false));
        managers.AutoAssignStaff(master);
        Assert.Equal(before * 2.2, trading.Ability, 1e-6);
        Assert.Equal(promised, worth.CoinsOf(managers.StaffList[master - 1]), 1e-3 * promised);
        managers.SetStaffAssign(managers.StaffList[beginner - 1], false);
        Hire(beginner, level: 1);
        Assert.Equal(before * 2.2, trading.Ability, 1e-6);

        PersonModel Hire(int id, int level, bool isAtWork = true)
        {
            var person = managers.StaffList[id - 1];
            person.Level = level;

            if (isAtWork)
            {
                managers.AutoAssignStaff(id);
            }

            return person;
        }
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    public void TrainingPromisesCoinsOnlyIfItOvertakesWhoeverElseHasTheSkill(int level, bool isUseful)
    {
        using var run = Start();
        var (income, worth, managers) = (run.Get<SoftCurrencyIncomeModel>(), run.Get<IManagerWorth>(), run.Get<IStaffCollectionModel>());
        var (other, pupil) = (managers.StaffList[30 - 1], managers.StaffList[33 - 1]);
        (other.Level, pupil.Level) = (3, level);
        managers.AssignStaff(other);
        managers.AssignStaff(pupil);
        run.Play(0.1);
        var (before, gain) = (income.IncomePerMinute, worth.GainOf(pupil));
        managers.UpgradeStaff(pupil);
        run.Play(0.1);
        Assert.Equal(isUseful, gain > 0);
        Assert.Equal(before + gain, income.IncomePerMinute, before * 1e-6);
    }

    [Fact]
    public void SavedManagersAreFoundByTheirNumbers()
    {
        StaffService.StaffSave[] saves = [new(46, 99, 4, true), new(999, 3, 3, true), new(2, 0, 5, false)];
        Write("staff.data", saves);

        using (var run = Start())
        {
            var managers = run.Get<IStaffCollectionModel>().StaffList;
            Assert.Equal((true, 4, true), (managers[45].IsMaxLevel, managers[45].CardsCurrent, managers[45].Assign));
            Assert.Equal((1, 5), (managers[1].Level, managers[1].CardsCurrent));
            Assert.Equal(2, managers.Count(person => person.IsUnlocked));
            Assert.Empty(run.Errors);
        }
    }

    [Fact]
    public void SortingBeginsAgainAfterTheLast()
    {
        var settings = new StaffSettingsModel { CurrentSorting = SortingTypes.Buildings };
        settings.CurrentSorting++;
        Assert.Equal(SortingTypes.Level, settings.CurrentSorting);
    }

    private static PersonModel Create((float Effect, int Level, Rarity Rarity) person, int id) => new()
    {
        Id = id,
        Level = person.Level,
        Rarity = person.Rarity,
        SkillEffect = [.. Enumerable.Repeat(person.Effect, 10)],
        Skill = new StaffSkill { Occupation = UpgradeGroups.GoldMine, Specialization = Skills[id] },
    };

    private GameRun Start() => new GameRun(Folder).Start();
}

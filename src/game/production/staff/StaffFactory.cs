using static Shaftwell.Production.UpgradeGroups;
using static Shaftwell.Production.UpgradeTypes;
using static Shaftwell.Production.Rarity;

namespace Shaftwell.Production;

/// <summary>The managers there are, and what each of them is good at.</summary>
public static class StaffFactory
{
    /// <summary>What each skill multiplies, by its text key.</summary>
    private static readonly Dictionary<string, UpgradeTypes> Specializations =
        All().ToDictionary(person => person.Skill.Description, person => person.Skill.Specialization);

    /// <summary>All managers as strangers: none is hired, and their cards and effects are still unknown.</summary>
    public static List<PersonModel> All() =>
    [
        Person(1, "ada", Common, GoldMine, GoldRefineryDumpersMovingSpeed),
        Person(2, "bruno", Rare, GoldMine, GoldMineLargeMine),
        Person(3, "clara", Epic, GoldMine, GoldMineUpgradesCost, lowers: true),
        Person(4, "dimitri", Epic, GoldMine, GoldMineGoldOre),
        Person(5, "esther", Legendary, GoldMine, GemsPerTime),
        Person(6, "felix", Common, GoldRefinery, GoldRefineryDumpersUnloadSpeed, lowers: true),
        Person(7, "greta", Common, GoldRefinery, GoldRefineryGoldBar),
        Person(8, "hugo", Rare, GoldRefinery, GoldRefineryFactoryExpantion),
        Person(9, "irma", Epic, GoldRefinery, GoldRefineryUpgradesCost, lowers: true),
        Person(10, "jonas", Legendary, GoldRefinery, GoldMine_Refinery_QuickSales),
        Person(11, "kira", Common, GoldMineWarehouse, DumperAccelerationDuration),
        Person(12, "leon", Common, GoldMineWarehouse, ExchangeLorriesMoveSpeed),
        Person(13, "mina", Rare, GoldMineWarehouse, GoldWarehouseDumperCapacity),
        Person(14, "nils", Rare, GoldMineWarehouse, GoldWarehouseLorryCapacity),
        Person(15, "olga", Epic, GoldMineWarehouse, GoldWarehouseUpgradesCost, lowers: true),
        Person(16, "pavel", Common, DiamondMine, DiamondMineDumpersSpeed),
        Person(17, "quinn", Rare, DiamondMine, Diamond_Mine_Capacity),
        Person(18, "rosa", Epic, DiamondMine, Diamond_Mine_OreProductionPerMinute),
        Person(19, "sven", Common, DiamondRefinery, Diamond_Mine_ExcavatorLoadDurationSec, lowers: true),
        Person(20, "tilda", Common, DiamondRefinery, Diamond_Refinery_DiamondsProductionSpeed),
        Person(21, "umar", Epic, DiamondRefinery, DiamondRefineryUpgradesCost, lowers: true),
        Person(22, "vera", Rare, DiamondWarehouse, DiamondWarehouseLorryCapacity),
        Person(23, "wim", Rare, DiamondWarehouse, DiamondWarehouseDumperCapacity),
        Person(24, "xenia", Epic, DiamondWarehouse, DiamondWarehouseUpgradesCost, lowers: true),
        Person(28, "berta", Epic, Exchange, ExchangeUpgradesCosts, lowers: true),
        Person(29, "cyril", Epic, Exchange, ExchangeWelcomebackBonus),
        Person(30, "dora", Legendary, Exchange, ExchangeCoinsTrading),
        Person(31, "emil", Legendary, Exchange, ExchangeFastForwardBonusTime),
        Person(25, "yusuf", Rare, RubyMine, ruby_mine_capacity),
        Person(26, "zora", Rare, RubyRefinery, ruby_refinery_capacity),
        Person(27, "amir", Epic, RubyWarehouse, RubyWarehouseUpgradesCost, lowers: true),
        Person(32, "flora", Common, RubyMine, ruby_drones_move_speed),
        Person(33, "goran", Legendary, RubyMine, ExchangeCoinsTrading),
        Person(34, "hanna", Common, RubyRefinery, ruby_drones_loading_speed, lowers: true),
        Person(35, "ivan", Epic, RubyRefinery, ruby_amount_in_ore),
        Person(36, "julia", Rare, RubyWarehouse, RubyWarehouseDronesCapacity),
        Person(37, "karl", Epic, RubyWarehouse, RubyWarehouseLorryCapacity),
        Person(38, "lena", Rare, EmeraldMine, emerald_mine_capacity),
        Person(39, "milo", Common, EmeraldMine, emerald_tanker_loading_speed, lowers: true),
        Person(40, "nora", Epic, EmeraldMine, EmeraldMineUpgradesCost, lowers: true),
        Person(41, "otto", Rare, EmeraldRefinery, emerald_refinery_capacity),
        Person(42, "petra", Epic, EmeraldRefinery, EmeraldRefineryUpgradesCost, lowers: true),
        Person(43, "ravi", Rare, EmeraldRefinery, EmeraldWarehouseLorryCapacity),
        Person(44, "selma", Rare, EmeraldWarehouse, EmeraldWarehouseTankerCapacity),
        Person(45, "timur", Common, EmeraldWarehouse, emerald_tanker_speed),
        Person(46, "ursula", Epic, EmeraldWarehouse, EmeraldWarehouseUpgradesCost, lowers: true),
    ];

    /// <summary>All managers as the document describes them.</summary>
    public static List<PersonModel> AllStaff(StaffRemoteConfigService staff) =>
    [
        .. staff.Managers.Select(entry => new PersonModel
        {
            Id = entry.Id,
            Name = entry.NameKey,
            SpriteKey = entry.Name,
            Rarity = Enum.TryParse<Rarity>(entry.Rarity, ignoreCase: true, out var rarity) ? rarity : Common,
            RankRequired = entry.RankRequired,
            IsDecreaseSkillEffect = entry.IsDecreaseSkillEffect,
            SkillEffect = entry.SkillEffect,
            CardsPerLevel = entry.Cards,
            Skill = new StaffSkill
            {
                Description = entry.SkillId,
                Occupation = Building.Named(entry.Building).Group,
                Specialization = Specializations.GetValueOrDefault(entry.SkillId),
            },
        }),
    ];

    private static PersonModel Person(
        int id,
        string portrait,
        Rarity rarity,
        UpgradeGroups occupation,
        UpgradeTypes specialization,
        bool lowers = false) => new()
    {
        Id = id,
        Name = $"managername_{id}",
        SpriteKey = portrait,
        Rarity = rarity,
        IsDecreaseSkillEffect = lowers,
        Skill = new StaffSkill
        {
            Description = $"managerskill_{id}",
            Occupation = occupation,
            Specialization = specialization,
        },
    };
}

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
        GenerateStaff(1, "ada", Common, GoldMine, GoldRefineryDumpersMovingSpeed),
        GenerateStaff(2, "bruno", Rare, GoldMine, GoldMineLargeMine),
        GenerateStaff(3, "clara", Epic, GoldMine, GoldMineUpgradesCost, lowers: true),
        GenerateStaff(4, "dimitri", Epic, GoldMine, GoldMineGoldOre),
        GenerateStaff(5, "esther", Legendary, GoldMine, GemsPerTime),
        GenerateStaff(6, "felix", Common, GoldRefinery, GoldRefineryDumpersUnloadSpeed, lowers: true),
        GenerateStaff(7, "greta", Common, GoldRefinery, GoldRefineryGoldBar),
        GenerateStaff(8, "hugo", Rare, GoldRefinery, GoldRefineryFactoryExpantion),
        GenerateStaff(9, "irma", Epic, GoldRefinery, GoldRefineryUpgradesCost, lowers: true),
        GenerateStaff(10, "jonas", Legendary, GoldRefinery, GoldMine_Refinery_QuickSales),
        GenerateStaff(11, "kira", Common, GoldMineWarehouse, DumperAccelerationDuration),
        GenerateStaff(12, "leon", Common, GoldMineWarehouse, ExchangeLorriesMoveSpeed),
        GenerateStaff(13, "mina", Rare, GoldMineWarehouse, GoldWarehouseDumperCapacity),
        GenerateStaff(14, "nils", Rare, GoldMineWarehouse, GoldWarehouseLorryCapacity),
        GenerateStaff(15, "olga", Epic, GoldMineWarehouse, GoldWarehouseUpgradesCost, lowers: true),
        GenerateStaff(16, "pavel", Common, DiamondMine, DiamondMineDumpersSpeed),
        GenerateStaff(17, "quinn", Rare, DiamondMine, Diamond_Mine_Capacity),
        GenerateStaff(18, "rosa", Epic, DiamondMine, Diamond_Mine_OreProductionPerMinute),
        GenerateStaff(19, "sven", Common, DiamondRefinery, Diamond_Mine_ExcavatorLoadDurationSec, lowers: true),
        GenerateStaff(20, "tilda", Common, DiamondRefinery, Diamond_Refinery_DiamondsProductionSpeed),
        GenerateStaff(21, "umar", Epic, DiamondRefinery, DiamondRefineryUpgradesCost, lowers: true),
        GenerateStaff(22, "vera", Rare, DiamondWarehouse, DiamondWarehouseLorryCapacity),
        GenerateStaff(23, "wim", Rare, DiamondWarehouse, DiamondWarehouseDumperCapacity),
        GenerateStaff(24, "xenia", Epic, DiamondWarehouse, DiamondWarehouseUpgradesCost, lowers: true),
        GenerateStaff(28, "berta", Epic, Exchange, ExchangeUpgradesCosts, lowers: true),
        GenerateStaff(29, "cyril", Epic, Exchange, ExchangeWelcomebackBonus),
        GenerateStaff(30, "dora", Legendary, Exchange, ExchangeCoinsTrading),
        GenerateStaff(31, "emil", Legendary, Exchange, ExchangeFastForwardBonusTime),
        GenerateStaff(25, "yusuf", Rare, RubyMine, ruby_mine_capacity),
        GenerateStaff(26, "zora", Rare, RubyRefinery, ruby_refinery_capacity),
        GenerateStaff(27, "amir", Epic, RubyWarehouse, RubyWarehouseUpgradesCost, lowers: true),
        GenerateStaff(32, "flora", Common, RubyMine, ruby_drones_move_speed),
        GenerateStaff(33, "goran", Legendary, RubyMine, ExchangeCoinsTrading),
        GenerateStaff(34, "hanna", Common, RubyRefinery, ruby_drones_loading_speed, lowers: true),
        GenerateStaff(35, "ivan", Epic, RubyRefinery, ruby_amount_in_ore),
        GenerateStaff(36, "julia", Rare, RubyWarehouse, RubyWarehouseDronesCapacity),
        GenerateStaff(37, "karl", Epic, RubyWarehouse, RubyWarehouseLorryCapacity),
        GenerateStaff(38, "lena", Rare, EmeraldMine, emerald_mine_capacity),
        GenerateStaff(39, "milo", Common, EmeraldMine, emerald_tanker_loading_speed, lowers: true),
        GenerateStaff(40, "nora", Epic, EmeraldMine, EmeraldMineUpgradesCost, lowers: true),
        GenerateStaff(41, "otto", Rare, EmeraldRefinery, emerald_refinery_capacity),
        GenerateStaff(42, "petra", Epic, EmeraldRefinery, EmeraldRefineryUpgradesCost, lowers: true),
        GenerateStaff(43, "ravi", Rare, EmeraldRefinery, EmeraldWarehouseLorryCapacity),
        GenerateStaff(44, "selma", Rare, EmeraldWarehouse, EmeraldWarehouseTankerCapacity),
        GenerateStaff(45, "timur", Common, EmeraldWarehouse, emerald_tanker_speed),
        GenerateStaff(46, "ursula", Epic, EmeraldWarehouse, EmeraldWarehouseUpgradesCost, lowers: true),
    ];

    /// <summary>All managers as the document describes them.</summary>
    public static List<PersonModel> AllStaff(StaffRemoteConfigService staff) => staff.Managers.ConvertAll(GenerateStaff);

    private static PersonModel GenerateStaff(StaffRemoteConfigService.Staff entry) => new()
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
    };

    private static PersonModel GenerateStaff(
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

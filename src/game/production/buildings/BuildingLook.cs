using Engine;
using Engine.Canvas;
using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeGroups;

namespace Shaftwell.Production;

/// <summary>How the interface presents a building.</summary>
/// <param name="TitleKey">The text key of its full name.</param>
/// <param name="Tab">The text key of its name among the buildings of its line.</param>
/// <param name="Icon">Its icon on a tab.</param>
/// <param name="Picture">What its pictures are called, one for each tier.</param>
public sealed record BuildingLook(string TitleKey, string Tab, Sprite Icon, string Picture)
{
    private static readonly Dictionary<UpgradeGroups, BuildingLook> Looks = new()
    {
        [GoldMine] = Mine("upgrade_build_goldmine_title", "tower"),
        [GoldRefinery] = Refinery("upgrade_build_goldrefinery_title", "refinery"),
        [GoldMineWarehouse] = Warehouse("upgrade_build_goldwarehouse_title", "store"),
        [Exchange] = new("upgrade_build_exchange_title", "", Icons.Exchange, "exchange"),
        [MiniMine] = Mine("upgrade_build_undergroundmine_title", "minimine"),
        [DiamondMine] = Mine("upgrade_build_diamondmine_title", "d-tower"),
        [DiamondRefinery] = Refinery("upgrade_build_diamondrefinery_title", "d-refinery"),
        [DiamondWarehouse] = Warehouse("upgrade_build_diamondwarehouse_title", "d-store"),
        [RubyMine] = Mine("ruby_mine_title_sign", "r-tower"),
        [RubyRefinery] = Refinery("ruby_refinery_title_sign", "r-refinery"),
        [RubyWarehouse] = Warehouse("ruby_warehouse_sign", "r-store"),
        [EmeraldMine] = Mine("emerald_mine_title_sign", "e-tower"),
        [EmeraldRefinery] = Refinery("emerald_refinery_title_sign", "e-refinery"),
        [EmeraldWarehouse] = Warehouse("emerald_warehouse_sign", "e-store"),
    };

    public string Title => Localization.GetTranslation("PopupComponents/" + TitleKey);

    public string TabText => Localization.GetTranslation("PopupComponents/" + Tab);

    public static BuildingLook Of(UpgradeGroups group) => Looks[group];

    /// <summary>The picture of the nearest tier that has one, or the only picture; where there is none, the icon.</summary>
    public Sprite PictureOf(int tier) =>
        Enumerable.Range(0, TiersModel.MaxTierLevel + 1)
            .OrderBy(drawn => Math.Abs(drawn - tier))
            .Select(drawn => Find($"{Picture}-{drawn}"))
            .FirstOrDefault(static picture => picture != null)
        ?? Find(Picture)
        ?? Icon;

    private static Sprite? Find(string picture) => Host.Current.Canvas.Sprites.Find("pictures", picture);

    private static BuildingLook Mine(string title, string picture) =>
        new(title, "building_mine", Icons.Mine, picture);

    private static BuildingLook Refinery(string title, string picture) =>
        new(title, "building_refinery", Icons.Refinery, picture);

    private static BuildingLook Warehouse(string title, string picture) =>
        new(title, "building_warehouse", Icons.Warehouse, picture);
}

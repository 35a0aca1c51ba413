using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

public sealed partial class Line
{
    /// <summary>Where every line ends.</summary>
    internal static readonly Building Exchange = new(UpgradeGroups.Exchange, "exchange_office", texts: "exchange")
    {
        Look = new("upgrade_build_exchange_title", "upgrade_build_exchange_title", Icons.Exchange, "exchange"),
        Reports = new("3", "exchange_tiers_building"),
        PriceSkill = ExchangeUpgradesCosts,
        Upgrades =
        [
            new("exchange_receive_coins", ExchangeCoinsTrading, "Sw_ui_icon_upgrade_income_preview"),
            new("lorry_unloading_speed", GoldMine_Exchange_UnloadingManagement),
            new("lorry_movement_speed", ExchangeLorriesMoveSpeed, "SW_ui_icon_lorry_move_speed"),
            new("lorry_loading_speed", GoldMine_Exchange_LoadingOptimization),
            new("bonus_coins_per_minute", BonusCoinsPerTime, "Sw_ui_icon_Deposit_preview") { InitialLevel = 0 },
            new("double_coins_amount", GoldMine_Exchange_MiracleDeal) { InitialLevel = 0 },
        ],
    };
}

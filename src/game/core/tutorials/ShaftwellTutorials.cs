namespace Shaftwell.Core;

/// <summary>The names of all lessons. Saved files hold them.</summary>
public static class ShaftwellTutorials
{
    public const string Main = "main_tutorial";
    public const string Prestige = "prestige_tutorial";
    public const string Gems = "gems_tutorial";
    public const string DailyBonus = "daily_bonus_tutorial";
    public const string Exchange = "exchange_tutorial";
    public const string Tiers = "tiers_tutorial";
    public const string MiniMine = "mini_mine_tutorial";
    public const string MiniMineUnlocked = "mini_mine_unlocked_tutorial";
    public const string StatisticPanel = "statpanel_unlocked_tutorial";
    public const string DiamondMine = "diamond_mine_tutorial";
    public const string DiamondMineUnlocked = "diamond_mine_unlocked_tutorial";
    public const string PrestigeUpgrade = "prestige_upgrade_tutorial";
    public const string Gacha = "gacha_tutorial";
    public const string Tokens = "tokens_tutorial";
    public const string VipBonus = "vip_bonus_tutorial";
    public const string RubyMine = "ruby_mine_tutorial";
    public const string RubyMineUnlocked = "ruby_mine_unlocked_tutorial";
    public const string InventoryOldPlayers = "inventory_old_players_tutorial";
    public const string EmeraldMine = "emerald_mine_tutorial";
    public const string EmeraldMineUnlocked = "emerald_mine_unlocked_tutorial";
    public const string MissionsOldPlayers = "missions_old_players_tutorial";
    public const string RankUpOldPlayers = "rankup_old_players_tutorial";

    public static readonly IReadOnlyList<string> All =
    [
        Main, Prestige, Gems, DailyBonus, Exchange, Tiers, MiniMine, MiniMineUnlocked, StatisticPanel, DiamondMine,
        DiamondMineUnlocked, PrestigeUpgrade, Gacha, Tokens, VipBonus, RubyMine, RubyMineUnlocked, InventoryOldPlayers,
        EmeraldMine, EmeraldMineUnlocked, MissionsOldPlayers, RankUpOldPlayers,
    ];
}

using Engine.Log;
using Shaftwell.Core;
using static Shaftwell.Production.UpgradeGroups;

namespace Shaftwell.Production;

/// <summary>Reports which tiers and upgrades the player buys.</summary>
public sealed class TiersAnalyticsService
{
    /// <summary>What the reports call the buildings. They number them in another way than the saves do.</summary>
    private static readonly Dictionary<UpgradeGroups, Names> Buildings = new()
    {
        [GoldMine] = new("1", "gold_tiers_building", "gold_mine"),
        [GoldRefinery] = new("2", "gold_tiers_building", "gold_refinery"),
        [GoldMineWarehouse] = new("11", "gold_tiers_building", "gold_warehouse"),
        [Exchange] = new("3", "exchange_tiers_building", "exchange_office"),
        [MiniMine] = new("4", "udgmine_tiers_building", "undeground_mine") { UnlockId = "1" },
        [DiamondMine] = new("5", "diamond_tiers_building", "diamond_mine") { UnlockId = "2" },
        [DiamondRefinery] = new("6", "diamond_tiers_building", "diamond_refinery"),
        [DiamondWarehouse] = new("7", "diamond_tiers_building", "diamond_warehouse"),
        [RubyMine] = new("8", "ruby_tiers_building", "ruby_mine") { UnlockId = "3" },
        [RubyRefinery] = new("9", "ruby_tiers_building", "ruby_refinery"),
        [RubyWarehouse] = new("10", "ruby_tiers_building", "ruby_warehouse"),
        [EmeraldMine] = new("12", "emerald_tiers_building", "emerald_mine") { UnlockId = "4" },
        [EmeraldRefinery] = new("13", "emerald_tiers_building", "emerald_refinery"),
        [EmeraldWarehouse] = new("14", "emerald_tiers_building", "emerald_warehouse"),
    };

    public void ProcessTierUnlocked(UpgradeGroups group, int tier)
    {
        if (Buildings.TryGetValue(group, out var names))
        {
            Send(names.TierEvent, "tiers", $"{names.Tier}_{tier}");
        }
        else
        {
            Journal.Info($"{group} tier unlocked event is not supported");
        }
    }

    /// <summary>A unit's first level says only that a mine is open, if it belongs to one that has to be bought.</summary>
    public void ProcessUpgradePurchased(UnitModel unit)
    {
        if (!Buildings.TryGetValue(unit.Group, out var names))
        {
            return;
        }

        if (unit.Level != unit.InitialLevel + 1)
        {
            Send("upgrade_purchased", "upgrade", names.UpgradeId);
        }
        else if (names.UnlockId is { } unlocked)
        {
            Send("unit_unlocked", "unit", unlocked);
        }
    }

    private static void Send(string eventId, string name, string value) =>
        SessionEventManager.OnEvent(eventId, new Dictionary<string, object> { [name] = value });

    /// <param name="UpgradeId">Stands for all its upgrades.</param>
    /// <param name="TierEvent">Tells of a new tier.</param>
    /// <param name="Tier">The tier's name without its number.</param>
    private sealed record Names(string UpgradeId, string TierEvent, string Tier)
    {
        public string? UnlockId { get; init; }
    }
}

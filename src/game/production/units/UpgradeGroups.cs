/*
 * Numbers the buildings, with zero, the value of an unset field, for none;
 * WarehouseUpgradesManager and GameFlowModel key their dictionaries by it.
 */
namespace Shaftwell.Production;

/// <summary>The buildings whose upgrades are sold together.</summary>
public enum UpgradeGroups
{
    WithoutGroup = 0,
    GoldRefinery = 1,
    GoldMine = 2,
    Exchange = 3,
    MiniMine = 4,
    GoldMineWarehouse = 5,
    DiamondMine = 6,
    DiamondWarehouse = 7,
    DiamondRefinery = 8,
    RubyMine = 9,
    RubyRefinery = 10,
    RubyWarehouse = 11,
    EmeraldMine = 12,
    EmeraldRefinery = 13,
    EmeraldWarehouse = 14,
}

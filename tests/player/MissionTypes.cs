namespace Player;

/// <summary>What the documents call the kinds of missions that are given.</summary>
public static class MissionTypes
{
    public const string HireManagers = "quest_manager_1";
    public const string TrainManagers = "quest_manager_2";
    public const string CollectCards = "quest_manager_3";
    public const string HaveSkilledManagers = "quest_manager_4";
    public const string BuyUpgrades = "quest_buildings_1";
    public const string OpenTiers = "quest_buildings_2";
    public const string OwnVehicles = "quest_vehicles_1";
    public const string TapVehicles = "quest_vehicles_2";
    public const string ReachIncome = "quest_coins_3";
    public const string TakePresents = "quest_time_1";
    public const string ComeBack = "quest_time_2";
    public const string OpenChests = "quest_time_3";
    public const string SkipTime = "quest_bonus_1";
}

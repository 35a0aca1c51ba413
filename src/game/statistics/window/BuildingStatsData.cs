namespace Shaftwell.Statistics;

/// <summary>What a building's panel shows: its three figures, and how far its tier has come.</summary>
public readonly record struct BuildingStatsData(
    double FirstField, double SecondField, double ThirdField, float TierProgressValue, int TierLevel);

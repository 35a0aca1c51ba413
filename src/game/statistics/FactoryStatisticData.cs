using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>What the statistics show of one building. A number that the building does not have is 0.</summary>
public sealed record FactoryStatisticData
{
    public UpgradeGroups FactoryType { get; init; }

    public bool IsUnlocked { get; init; }

    public int Tier { get; init; }

    /// <summary>How much of the tier is bought, from 0 to 1.</summary>
    public float TierProgress { get; init; }

    /// <summary>The rank at which the line opens.</summary>
    public int UnlockPrestigeLevel { get; init; }

    /// <summary>The mine that opens the line, once the player has that rank.</summary>
    public BuildingModel? MineForSale { get; init; }

    public double ProductionSpeed { get; init; }

    public double Capacity { get; init; }

    public double LoadingTime { get; init; }

    public double UnloadingTime { get; init; }

    public int VehicleAmount { get; init; }

    /// <summary>What an ore vehicle carries on average.</summary>
    public double DumpersCapacity { get; init; }

    /// <summary>What a lorry carries on average.</summary>
    public double LorriesCapacity { get; init; }
}

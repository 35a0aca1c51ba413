namespace Shaftwell.Rewards;

/// <summary>A chest that is opened at once, in front of the player.</summary>
/// <param name="chestType">Which chest; without parts, it says what is in it.</param>
public sealed class AnimatedChestReward(ChestTypes chestType, List<RewardUnitBase>? parts = null)
    : ComboReward(parts ?? [])
{
    public ChestTypes ChestType { get; } = chestType;

    public override object Kind => ChestType;

    /// <summary>What the developer reads in the chest's window; empty for players.</summary>
    public string DetailedInfo { get; init; } = "";
}

namespace Shaftwell.Rewards;

/// <summary>How a grant is presented.</summary>
public enum RewardAnimationId
{
    None = 0,

    /// <summary>It flies to its counter.</summary>
    Single = 1,

    /// <summary>Several are revealed together, like the contents of a chest.</summary>
    Multiple = 2,
}

namespace Shaftwell.Rewards;

/// <summary>How much time a fast-forward skips. Documents go by the numbers.</summary>
public enum FastForwardSize
{
    Small = 0,
    Medium = 1,
    Large = 2,
}

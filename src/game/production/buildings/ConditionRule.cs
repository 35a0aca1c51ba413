namespace Shaftwell.Production;

/// <summary>Something that a building asks for before it can be bought. All of it is worked out whenever it is read.</summary>
public sealed class ConditionRule
{
    /// <summary>Whether it is fulfilled.</summary>
    public Func<bool> Guard { get; init; } = static () => false;

    /// <summary>The key of its text.</summary>
    public Func<string> Description { get; init; } = static () => "";

    /// <summary>What the text tells: how far the player is, and how far he has to come.</summary>
    public Func<IReadOnlyList<string>> Target { get; init; } = static () => [];

    /// <summary>How far he has to come.</summary>
    public int Needed { get; init; }

    /// <summary>How much of the way is done, from 0 to 1.</summary>
    public Func<float> Progress { get; init; } = static () => 0;

    /// <summary>What it counts.</summary>
    public Sprite? Icon { get; init; }

    /// <summary>The building where the player can fulfil it.</summary>
    public UpgradeGroups Place { get; init; }
}

namespace Shaftwell.Attic;

/// <summary>What a popup does when another one is open.</summary>
public enum ShowOptions
{
    /// <summary>It does not come.</summary>
    None = 0,

    /// <summary>It takes the other one's place.</summary>
    ForceShow = 1,

    /// <summary>It waits.</summary>
    Queued = 2,

    /// <summary>It takes the other one's place until it is closed.</summary>
    ForceShowQueued = 3,
}

namespace Shaftwell.Scene;

/// <summary>How close a thing is to what was bought. Of several that are improved by it, the closest answers.</summary>
public enum Closeness
{
    /// <summary>The very machine or vehicle.</summary>
    Itself,

    /// <summary>The place where machines and vehicles work.</summary>
    Workplace,

    /// <summary>The house to which all of them belong.</summary>
    House,
}

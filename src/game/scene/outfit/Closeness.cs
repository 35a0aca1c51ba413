namespace Shaftwell.Scene;

/// <summary>How close a thing is to what was bought. Of several that are improved by it, the closest answers.</summary>
public enum Closeness
{
    /// <summary>The very machine or vehicle.</summary>
    Itself,

    /// <summary>A sign that tells of it.</summary>
    Sign,

    /// <summary>The house to which it belongs.</summary>
    House,

    /// <summary>What nobody can see now, such as a trolley inside its hill. It gets better all the same.</summary>
    Hidden,
}

namespace Shaftwell.Tutorial;

/// <summary>A tagged thing that a step sets apart from the rest of the screen.</summary>
public sealed record IsolatedItemSetup(string ItemId)
{
    public IsolatedItemSpace ItemSpace { get; init; }

    /// <summary>How much larger than the thing its hole is.</summary>
    public float UnmaskSizeMultiplier { get; init; } = 1;

    /// <summary>Whether it takes taps while it is lifted.</summary>
    public bool Interactable { get; init; } = true;

    /// <summary>Whether a tap on it is what the step waits for.</summary>
    public bool FinishStepOnClick { get; init; }

    /// <summary>Whether there is something to tap for, asked when the step begins. Otherwise it is like everything else.</summary>
    public Func<bool>? IsOffered { get; init; }

    /// <summary>Whether the finger has said enough with the first tap on it.</summary>
    public bool HidePointerAfterClicks { get; init; }
}

/// <summary>How a thing is set apart.</summary>
public enum IsolatedItemSpace
{
    /// <summary>It is not; its taps count all the same.</summary>
    None = 0,

    /// <summary>A part of the interface, lifted above the shade.</summary>
    UI = 1,

    /// <summary>Something in the world, seen through a hole in the shade.</summary>
    Scene = 2,
}

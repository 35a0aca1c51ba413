namespace Shaftwell.Ui;

/// <summary>How a window is opened.</summary>
public sealed class BaseOptions
{
    public WindowOptions WindowOptions { get; set; } = new();

    public AnimationOptions AnimationOptions { get; set; }

    /// <summary>Opens it even when one of its kind is open.</summary>
    public bool AllowToDuplicate { get; set; }

    /// <summary>Places it under the manager itself instead of the manager's container.</summary>
    public bool IsCustomContainer { get; set; }

    /// <summary>While it is open, no other window opens.</summary>
    public bool IsBlacklistEnabled { get; set; }
}

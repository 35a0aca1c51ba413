namespace Shaftwell.Ui;

public enum AnimationOptions
{
    /// <summary>The usual animation.</summary>
    None = 0,

    Instant = 1,
}

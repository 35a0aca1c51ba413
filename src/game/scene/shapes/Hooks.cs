namespace Shaftwell.Scene;

/// <summary>Places that a model marks, for whoever dresses it.</summary>
internal static class Hooks
{
    /// <summary>Where a hat fits.</summary>
    public const string Head = "head";

    /// <summary>Where a wreath fits.</summary>
    public const string Front = "front";
}

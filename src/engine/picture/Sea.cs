namespace Engine.Picture;

/// <summary>How high the water around the land is. It is lighter where it is shallow, and foams along the shore.</summary>
public static class Sea
{
    public const float Level = -2.2f;

    /// <summary>The ground of the open sea, where none is drawn.</summary>
    public const float Bed = -3.9f;
}

namespace Engine.Picture;

/// <summary>
/// What all faces of <see cref="Surface.Livery"/> wear over their paint. It dresses a whole world anew without touching a model.
/// </summary>
public static class Livery
{
    private static readonly PerHost<Colour> Worn = new(static () => Colour.White);

    /// <summary>Multiplied with the paint, and may be brighter than white.</summary>
    public static Colour Now
    {
        get => Worn.Value;
        set => Worn.Value = value;
    }
}

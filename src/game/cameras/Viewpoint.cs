namespace Shaftwell.Cameras;

/// <summary>What the camera shows.</summary>
/// <param name="Spot">The place of the world in the middle.</param>
/// <param name="Size">Half the height that is seen on the usual screen.</param>
public readonly record struct Viewpoint(Vector3 Spot, float Size)
{
    /// <summary>The size of the window in which the player stood there, if he did: in one of that size he may stand there again.</summary>
    public Vector2? Window { get; init; }

    /// <summary>What is seen on the way from here to another one.</summary>
    /// <param name="end">Where the way leads.</param>
    /// <param name="share">How much of the way is done.</param>
    public Viewpoint Towards(Viewpoint end, float share)
    {
        // The powers below would only come close to it.
        if (share >= 1)
        {
            return end;
        }

        // Each moment makes things larger by the same factor, and the land grows around one point of the screen.
        var size = Size * MathF.Pow(end.Size / Size, share);
        var way = MathF.Abs(end.Size - Size) < 1 ? share : (size - Size) / (end.Size - Size);
        return new Viewpoint(Vector3.Lerp(Spot, end.Spot, way), size);
    }
}

using System.Numerics;
using Engine.Picture;
using Engine.Scene;

namespace Gallery;

/// <summary>Something that can be looked at by its name.</summary>
/// <param name="Name">What one types to see it.</param>
/// <param name="Create">Makes the tree that is added to an empty scene.</param>
/// <param name="IsFlat">Whether it lies on the canvas alone: then its picture needs no display.</param>
internal sealed record Exhibit(string Name, Func<SceneObject> Create, bool IsFlat)
{
    /// <summary>Whether parts of it may leave the screen, as coins and trees do.</summary>
    public bool IsScenery { get; init; }

    /// <summary>The place on the island's map that is seen; without one all models are.</summary>
    public Vector2? Spot { get; init; }

    public float? HalfHeight { get; init; }

    /// <summary>What lies over the whole picture.</summary>
    public Func<ImageEffect>? Effect { get; init; }
}

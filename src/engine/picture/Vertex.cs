using System.Numerics;

namespace Engine.Picture;

/// <summary>One corner of a mesh.</summary>
/// <param name="Position">In the space of its object.</param>
/// <param name="Normal">Where the face looks, of length 1.</param>
/// <param name="Colour">Its alpha is the share of sky light that reaches the corner.</param>
/// <param name="Surface">What the face is made of.</param>
/// <param name="Strength">How strongly it glows, for those that do.</param>
public readonly record struct Vertex(
    Vector3 Position,
    Vector3 Normal,
    Colour Colour,
    Surface Surface = Surface.Plain,
    float Strength = 0);

namespace Shaftwell.Scene;

/// <summary>A triangle that looks up, by the numbers of its corners.</summary>
internal readonly record struct RoofFace(int A, int B, int C, Vector3 Normal, float Area)
{
    /// <summary>Its edges, each from corner to corner; a neighbour runs along the same one backwards.</summary>
    public (int From, int To)[] Edges => [(A, B), (B, C), (C, A)];
}

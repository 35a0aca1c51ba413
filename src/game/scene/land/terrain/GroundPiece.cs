namespace Shaftwell.Scene;

/// <summary>A piece of the ground, perhaps with holes.</summary>
internal sealed record GroundPiece(IReadOnlyList<Vector2> Outline, IReadOnlyList<IReadOnlyList<Vector2>> Holes);

using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A house that is still being built: its walls end at a floor, and all that will stand above lies flat on them.</summary>
/// <param name="whole">What it will be.</param>
/// <param name="share">How much of its height stands already.</param>
public sealed class Shell(Mesh whole, float share) : Structure("Shell", Fold(whole, share * whole.High.Y))
{
    /// <summary>Something is left of the height, so that no two faces lie in the same place.</summary>
    private const float Flatness = 0.04f;

    private static Mesh Fold(Mesh whole, float height) => new(
        [
            .. whole.Vertices.Select(corner => corner.Position.Y <= height
                ? corner
                : corner with { Position = corner.Position with { Y = height + (Flatness * (corner.Position.Y - height)) } }),
        ],
        whole.Indices);
}

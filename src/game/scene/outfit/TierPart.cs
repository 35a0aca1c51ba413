using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A piece of a machine that each tier of its building replaces by a larger one, in the colours of that tier.</summary>
/// <param name="name">Finds it in the model.</param>
/// <param name="draw">A static function that draws the piece of a tier, from 1.</param>
/// <param name="palette">The production line.</param>
/// <param name="position">Its joint.</param>
/// <param name="isStanding">Whether it hardly ever moves.</param>
public class TierPart(
    string name, Action<MeshBuilder, Palette, int> draw, Palette palette, Vector3 position = default, bool isStanding = false)
    : Part(name, SharedMesh.Of(draw, palette, 1), position, isStanding: isStanding)
{
    /// <summary>From 1.</summary>
    public int Tier
    {
        get;
        set
        {
            field = value;
            Get<Model>()!.Mesh = SharedMesh.Of(draw, palette, value);
        }
    } = 1;
}

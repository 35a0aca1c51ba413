using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A piece of a machine that each tier of its building replaces by a larger one, in the colours of that tier.</summary>
public class TierPart : Part
{
    private readonly Func<int, Mesh> build;

    /// <param name="name">Finds it in the model.</param>
    /// <param name="build">What it looks like in a tier, from 1.</param>
    /// <param name="position">Its joint.</param>
    /// <param name="isStanding">Whether it hardly ever moves.</param>
    public TierPart(string name, Func<int, Mesh> build, Vector3 position = default, bool isStanding = false)
        : base(name, build(1), position, isStanding: isStanding)
    {
        this.build = build;
    }

    /// <summary>From 1.</summary>
    public int Tier
    {
        get;
        set
        {
            field = value;
            Get<Model>()!.Mesh = build(value);
        }
    } = 1;

    /// <param name="draw">A static function that draws the piece of a tier.</param>
    /// <param name="palette">The production line.</param>
    public static Func<int, Mesh> Of(Action<MeshBuilder, (Palette Palette, int Tier)> draw, Palette palette) =>
        tier => SharedMesh.Of(draw, (palette, tier));
}

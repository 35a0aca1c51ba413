namespace Shaftwell.Scene;

/// <summary>One layer of a ridge. It is scratched off from one end to the other.</summary>
internal sealed class ErosionDemo : SceneObject
{
    public const float Length = 7;
    public const float Height = 0.68f;

    private const float Depth = 2.3f;

    private readonly Part rock;

    /// <param name="layer">How many lie below it.</param>
    /// <param name="backwards">Whether it is scratched off from its far end.</param>
    public ErosionDemo(int layer, bool backwards)
        : base("Layer")
    {
        // What is left shrinks towards the end that is reached last.
        rock = new Part("Rock", SharedMesh.Of(Draw, layer, backwards));
        Add(rock.At(backwards ? 0 : Length, layer * Height, 0));
    }

    /// <summary>How much of it is left, from 1 to 0.</summary>
    public float Fill
    {
        set
        {
            rock.Active = value > 0;
            rock.Scale = rock.Scale with { X = value };
        }
    }

    private static void Draw(MeshBuilder mesh, int layer, bool backwards)
    {
        var ink = layer % 2 == 0 ? Paint.RedStone : Paint.OrangeStone;
        var middle = backwards ? Length / 2 : -Length / 2;
        var outline = Outlines.Blob(middle, 0, Length / 2, (Depth / 2) - (0.14f * layer), layer + 3, 0.05f, 22);
        mesh.Slab(outline, -0.1f, Height, ink.Shade(1.1f), ink, 0.14f, 0.1f);

        for (var i = 0; i < 3; i++)
        {
            var place = middle + ((i - 1) * Length * 0.27f) + (layer * 0.4f);
            mesh.At(place, Height * 0.6f, (Depth / 2) - (0.2f * layer)).Lump(0.24f, Palette.Ruby.Treasure, 0.15f, 0.9f);
        }
    }
}

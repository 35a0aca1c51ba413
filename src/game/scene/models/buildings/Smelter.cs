using Engine.Contacts;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    public Smelter(Palette palette)
        : base("Smelter")
    {
        Kiln = new Kiln(palette);
        Add(Kiln);
        Add(new BoxCollider { Size = Size, Centre = Kiln.Middle with { Y = Size.Y / 2 }, IsTrigger = true });
        Add(new Extra(1, SharedMesh.Of(DrawChimney, palette), new Vector3(-5.4f, Houses.PlinthHeight, -3.7f)));
        Add(new Extra(2, SharedMesh.Of(DrawHoops, palette), Kiln.Middle));
        Add(new Extra(3, SharedMesh.Of(DrawSmallTank, palette), new Vector3(-3.9f, Houses.PlinthHeight, 4.2f)));
        Add(new Extra(4, SharedMesh.Of(DrawChimney, palette), new Vector3(3.4f, Houses.PlinthHeight, -4.4f)));
        Add(new Extra(5, SharedMesh.Of(DrawMouth, palette), Kiln.Middle + new Vector3(0, 8, 0)));
        Add(new Extra(6, SharedMesh.Of(DrawGallery, palette), Kiln.Middle + new Vector3(0, 6.1f, 0)));
        Add(new Extra(7, SharedMesh.Of(DrawTank, palette), new Vector3(-5.5f, Houses.PlinthHeight, 2)));
        this.Equip(Equipment.Pennants(new Vector3(-5.8f, Houses.PlinthHeight, -0.9f), 8));
    }

    public Kiln Kiln { get; }

    /// <summary>For a fire of its own.</summary>
    private static void DrawChimney(MeshBuilder mesh, Palette palette) => mesh.Chimney(7.5f, palette.Cool, Paint.White, 0.85f);

    /// <summary>They hold the heat of a larger fire.</summary>
    private static void DrawHoops(MeshBuilder oven, Palette palette)
    {
        foreach (var (radius, height) in (ReadOnlySpan<(float, float)>)[(4.35f, 1.9f), (3.6f, 4.2f)])
        {
            oven.At(0, height, 0).Lathe(
                [(radius - 0.6f, 0), (radius, 0), (radius, 0.9f), (radius - 0.6f, 0.9f)], palette.Noble, segments: 18);
        }
    }

    private static void DrawTank(MeshBuilder mesh, Palette palette)
    {
        mesh.Silo(1.25f, 4.4f, palette.Bright, palette.Cool);
        mesh.Pipe(palette.Cool, 0.3f, new(0, 4.9f, 0), new(0, 6, 0), new(2.4f, 6, -1.4f), new(2.4f, 3.6f, -1.4f));
    }

    /// <summary>Wider than the first one, so that more ore falls in, and crowned with gold.</summary>
    private static void DrawMouth(MeshBuilder mesh, Palette palette)
    {
        mesh.Lathe(
            [(1.7f, 0), (2.7f, 1), (2.7f, 1.6f), (2.2f, 1.6f), (2.1f, 1.1f), (0, 1.1f)],
            band => band switch { < 2 => palette.Warm, 2 => Paint.White, _ => Paint.Molten },
            segments: 18);

        foreach (var (i, point) in mesh.At(0, 1.3f, 0).Ring(8, 2.75f).Index())
        {
            point.Lathe([(0.5f, 0), (0.55f, 0.3f), (0.16f, 1.5f), (0, 1.5f)], Paint.Gold, segments: 6);
            point.At(0, 1.6f, 0).Ball(0.36f, i % 2 == 0 ? palette.Cool : Paint.White, 8, 5);
        }
    }

    /// <summary>From there the miners look after the upper fire.</summary>
    private static void DrawGallery(MeshBuilder mesh, Palette palette)
    {
        mesh.Lathe([(1.5f, 0), (3.3f, 0), (3.3f, 0.35f), (1.5f, 0.35f)], palette.Cool, segments: 18);
        mesh.At(0, 1.1f, 0).Lathe([(3.05f, 0), (3.25f, 0), (3.25f, 0.22f), (3.05f, 0.22f)], Paint.White, segments: 18);

        foreach (var post in mesh.Ring(9, 3.15f))
        {
            post.Cylinder(0.1f, 1.2f, Paint.White, segments: 5);
        }
    }

    private static void DrawSmallTank(MeshBuilder mesh, Palette palette)
    {
        mesh.Silo(0.95f, 3, palette.Warm, Paint.White);
        mesh.Pipe(palette.Warm, 0.24f, new(0, 3.4f, 0), new(0, 4.2f, 0), new(1.2f, 4.2f, -2));
    }
}

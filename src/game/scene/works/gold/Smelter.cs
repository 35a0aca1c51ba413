using Engine.Contacts;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    private const int MostStoreys = 4;

    public Smelter(Palette palette)
        : base("Smelter")
    {
        Kiln = new Kiln(palette);
        Add(Kiln);
        Add(new BoxCollider { Size = Size, Centre = Kiln.Middle with { Y = Size.Y / 2 }, IsTrigger = true });
        AddExtra(1, DrawChimney, new Vector3(-5.4f, Houses.PlinthHeight, -3.7f));
        AddExtra(2, DrawHoops, Kiln.Middle);
        AddExtra(3, DrawSmallTank, new Vector3(-3.9f, Houses.PlinthHeight, 4.2f));
        AddExtra(4, DrawChimney, new Vector3(3.4f, Houses.PlinthHeight, -4.4f));
        AddExtra(5, DrawMouth, Kiln.Middle + new Vector3(0, 8, 0));
        AddExtra(6, DrawGallery, Kiln.Middle + new Vector3(0, 6.1f, 0));
        AddExtra(7, DrawTank, new Vector3(-5.5f, Houses.PlinthHeight, 2));
        this.Equip(Equipment.Pennants(new Vector3(-5.8f, Houses.PlinthHeight, -0.9f), 8));

        void AddExtra(int order, Action<MeshBuilder, Palette, int> draw, Vector3 place) =>
            Add(new Extra(order, MostStoreys, Extra.Storeys(draw, () => palette.OfRank), place));
    }

    public Kiln Kiln { get; }

    /// <summary>For a fire of its own.</summary>
    private static void DrawChimney(MeshBuilder mesh, Palette palette, int storeys)
    {
        const float height = 1.7f;
        mesh.Chimney(5.8f + (storeys * height), palette.Cool, Paint.White, 0.85f);

        for (var i = 1; i < storeys; i++)
        {
            mesh.At(0, 1 + (i * height), 0).Cylinder(1.25f, 0.5f, i % 2 == 0 ? palette.Noble : palette.Warm, segments: 10, hasBase: true);
        }
    }

    /// <summary>They hold the heat of a larger fire.</summary>
    private static void DrawHoops(MeshBuilder oven, Palette palette, int storeys)
    {
        ReadOnlySpan<(float Radius, float Height, Ink Ink)> hoops =
        [
            (4.35f, 1.9f, palette.Noble), (3.6f, 4.2f, palette.Noble), (4.1f, 3, palette.Cool), (4.6f, 0.8f, palette.Warm),
            (3.2f, 5.2f, palette.Warm),
        ];

        foreach (var (radius, height, ink) in hoops[..(storeys + 1)])
        {
            oven.At(0, height, 0).Lathe(
                [(radius - 0.6f, 0), (radius, 0), (radius, 0.9f), (radius - 0.6f, 0.9f)], ink, segments: 18);
        }
    }

    private static void DrawTank(MeshBuilder mesh, Palette palette, int storeys)
    {
        var height = 3 + (storeys * 1.4f);
        mesh.Silo(1.25f, height, palette.Bright, palette.Cool);
        mesh.At(0, height, 0)
            .Pipe(palette.Cool, 0.3f, new(0, 0.5f, 0), new(0, 1.6f, 0), new(2.4f, 1.6f, -1.4f), new(2.4f, 3.6f - height, -1.4f));
    }

    /// <summary>Wider than the first one, so that more ore falls in, and crowned with gold.</summary>
    private static void DrawMouth(MeshBuilder kiln, Palette palette, int storeys)
    {
        for (var i = 1; i < storeys; i++)
        {
            kiln.At(0, (i - 1) * 1.1f, 0).Lathe(
                [(1.7f, 0), (2.5f, 0.4f), (2.5f, 0.8f), (1.7f, 1.1f)], i % 2 == 0 ? palette.Cool : palette.Noble, segments: 18);
        }

        var mesh = kiln.At(0, (storeys - 1) * 1.1f, 0);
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

    /// <summary>From there the miners look after the upper fire, and shade their eyes with parasols.</summary>
    private static void DrawGallery(MeshBuilder mesh, Palette palette, int storeys)
    {
        foreach (var (i, parasol) in mesh.At(0, 0.3f, 0, yaw: 30).Ring((storeys - 1) * 2, 3).Index())
        {
            parasol.Cylinder(0.1f, 2, Paint.White, segments: 5);
            parasol.At(0, 1.9f, 0).Cylinder(1.1f, 0.7f, i % 2 == 0 ? palette.Warm : Paint.White, 0.1f, segments: 8);
        }

        mesh.Lathe([(1.5f, 0), (3.3f, 0), (3.3f, 0.35f), (1.5f, 0.35f)], palette.Cool, segments: 18);
        mesh.At(0, 1.1f, 0).Lathe([(3.05f, 0), (3.25f, 0), (3.25f, 0.22f), (3.05f, 0.22f)], Paint.White, segments: 18);

        foreach (var post in mesh.Ring(9, 3.15f))
        {
            post.Cylinder(0.1f, 1.2f, Paint.White, segments: 5);
        }
    }

    private static void DrawSmallTank(MeshBuilder mesh, Palette palette, int storeys)
    {
        var height = 1.8f + (storeys * 1.2f);
        mesh.Silo(0.95f, height, palette.Warm, Paint.White);
        mesh.At(0, height, 0)
            .Pipe(palette.Warm, 0.24f, new(0, 0.4f, 0), new(0, 1.2f, 0), new(1.2f, 1.2f, -2), new(1.2f, 3.4f - height, -2));
    }
}

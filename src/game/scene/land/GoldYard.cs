using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What lies and stands around between the buildings of the gold line.</summary>
internal static class GoldYard
{
    /// <summary>The middle of the strip that the dumpers drive around.</summary>
    public static readonly Vector2 Verge = new(-49, -39.3f);

    private static readonly Ink Paving = new(0xDCC4AE, Surface.Paving);

    /// <summary>People at work, each in another shirt.</summary>
    private static readonly (float X, float Z, float Yaw, Ink Shirt)[] Workers =
    [
        (-38.8f, -49.8f, 150, Palette.Gold.Warm), (-53.8f, -49.6f, 120, Palette.Gold.Cool), (-26.5f, -18.8f, 80, Palette.Gold.Noble),
        (-52.4f, -20.6f, 30, Palette.Gold.Cool),
    ];

    public static void DrawGoldYard(this MeshBuilder mesh, Climate climate)
    {
        mesh.DrawVerge(climate);
        mesh.DrawSquare();
        mesh.At(-40.6f, 0, -16.6f, yaw: 20).Crate();
        mesh.At(-39.2f, 0, -17, yaw: 50).Crate(1.1f);
        mesh.At(-30.4f, 0, -18.6f, yaw: 20).SparePipes();
        mesh.At(-51, 0, -48.2f, yaw: 70).Planks();

        foreach (var (x, z, yaw, shirt) in Workers)
        {
            mesh.At(x, 0.05f, z, yaw).Worker(shirt);
        }
    }

    /// <summary>The paved square around the exchange.</summary>
    private static void DrawSquare(this MeshBuilder mesh)
    {
        var outline = Outlines.Smooth(
        [
            new(-27.5f, -32.5f), new(-21, -36.3f), new(-12, -36.4f), new(-8.4f, -31), new(-8.2f, -20), new(-10, -13),
            new(-15, -11.5f), new(-19.5f, -17.6f), new(-27, -18.8f),
        ]);
        mesh.Slab(outline, 0, 0.1f, Paving, rim: 0.03f);
    }

    /// <summary>Grass and two bushes, as they stand on the strip in summer.</summary>
    public static void DrawLawn(MeshBuilder verge)
    {
        var random = new Random(2);
        Plants.Bush.Grow(verge.At(-7.5f, 0, 0), random);
        Plants.Bush.Grow(verge.At(7.4f, 0, 0), random);

        for (var i = 0; i < 9; i++)
        {
            var plant = i % 3 == 0 ? Plants.Flowers : Plants.Grass;
            plant.Grow(verge.At((i * 1.5f) - 6, 0, 0.9f * MathF.Sin(i * 2)), random);
        }
    }

    private static void DrawVerge(this MeshBuilder mesh, Climate climate)
    {
        const float height = 0.4f;
        var land = climate[Landscape.Grassland];
        var verge = mesh.At(SiteMap.Ground(Verge));
        verge.Slab(Outlines.Round(21, 3.9f, 1.9f, 6), -0.05f, height, land.Lawn, land.LawnSide);
        climate.Verge(verge.At(0, height, 0));
    }
}

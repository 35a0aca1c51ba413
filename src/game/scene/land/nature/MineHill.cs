namespace Shaftwell.Scene;

/// <summary>The hill of the mini mine, with a shelf for the railway and gold that shows between the portals.</summary>
internal static class MineHill
{
    private static readonly Step Shelf = new(-0.1f, 3.5f, 0.35f, Roughness: 0.9f,
    [
        new(-13.4f, -57), new(-9, -53.6f), new(-1, -53.6f), new(5, -56.5f), new(6.9f, -64), new(5, -76), new(-12, -76),
        new(-14.4f, -66),
    ]);

    /// <summary>The green steps, lowest first.</summary>
    private static readonly IReadOnlyList<Step> Steps =
    [
        new(0, 7.4f, 0.7f, Roughness: 1.5f,
        [
            new(-12.7f, -62), new(-9, -59.4f), new(-4.7f, -59.6f), new(-0.5f, -59.4f), new(5, -61.5f), new(6.8f, -72),
            new(6.4f, -86), new(3, -95.5f), new(-4, -98), new(-11, -95), new(-14.3f, -85), new(-14, -72),
        ]),
        new(7, 10.4f, 0.6f, Roughness: 1.6f,
        [
            new(-10.5f, -72), new(-6, -68.6f), new(0, -70), new(3.4f, -74), new(3, -80), new(-1, -84), new(-8, -83.6f),
            new(-11, -79),
        ]),
        new(7, 9.8f, 0.6f, Roughness: 1.4f,
        [
            new(-8, -87), new(-2, -86.4f), new(2.6f, -89), new(0, -94), new(-5, -95.4f), new(-9, -92),
        ]),
    ];

    public static void DrawMineHill(this MeshBuilder mesh, LandLook land)
    {
        mesh.Slab(Shelf.Outline, Shelf.Bottom, Shelf.Top, land.Soil, land.Cliff, 0.3f, Shelf.Slope);

        foreach (var step in Steps)
        {
            var isLowest = step == Steps[0];
            var (lawn, cliff) = isLowest ? (land.Lawn, land.Cliff.Shade(0.84f)) : (land.HighLawn, land.Cliff);
            mesh.Slab(step.Outline, step.Bottom, step.Top, lawn, cliff, 0.5f, step.Slope);
        }

        mesh.GrowWood(land.Wood);
        mesh.DrawSeam();
    }

    private static void GrowWood(this MeshBuilder mesh, IReadOnlyList<Species> wood)
    {
        const int tries = 900;
        const float minersPlace = -68;
        var (random, crowd) = (new Random(8), new Crowd());

        for (var i = 0; i < tries; i++)
        {
            var spot = new Vector2(-15 + (22 * random.NextSingle()), -99 + (34 * random.NextSingle()));
            var step = Steps.LastOrDefault(step => Outlines.Contains(step.Outline, spot));

            if (step != null
                && (step != Steps[0] || spot.Y < minersPlace)
                && !Steps.Any(other => other.IsAtEdge(spot))
                && crowd.TryTake(spot, 3.8f))
            {
                wood[random.Next(wood.Count)].Grow(mesh.At(spot.X, step.Top - 0.05f, spot.Y), random);
            }
        }
    }

    private static void DrawSeam(this MeshBuilder mesh)
    {
        var rock = mesh.At(-4.75f, 3.5f, -58.6f);
        rock.At(0, 0.8f, 0).Lump(1.5f, 1.5f, 1, Palette.Gold.Ore, 0.15f, 0.7f);

        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i);
            var reach = 0.38f * MathF.Sqrt(i);
            rock.At(cos * reach, 1.2f + (sin * reach), 0.75f).Lump(0.5f, Paint.Gold, 0.2f, 0.85f);
        }

        ReadOnlySpan<Vector3> nuggets =
        [
            new(-11.6f, 5, -59.8f), new(-5.6f, 5.9f, -60.1f), new(-4, 6.2f, -60.2f), new(2.4f, 4.9f, -59.9f),
            new(3.6f, 5.8f, -59.8f),
        ];

        foreach (var nugget in nuggets)
        {
            mesh.At(nugget).Lump(0.42f, Paint.Gold, 0.2f, 0.8f);
        }
    }

    /// <param name="Bottom">Where its sides begin.</param>
    /// <param name="Top">What one stands on.</param>
    /// <param name="Slope">How far its sides lean.</param>
    /// <param name="Roughness">How deep wind and rain have bitten into it.</param>
    /// <param name="Corners">Its outline before that.</param>
    private sealed record Step(float Bottom, float Top, float Slope, float Roughness, Vector2[] Corners)
    {
        public Vector2[] Outline { get; } = Bite(Outlines.Smooth(Corners), Roughness);

        /// <summary>Too close to the edge for a tree, above it or below.</summary>
        public bool IsAtEdge(Vector2 spot) => Outlines.Depth(Outline, spot) is > -1.4f and < 1.8f;

        private static Vector2[] Bite(Vector2[] outline, float depth) =>
            outline.Widen(point =>
            {
                var waves = MathF.Sin((point.X + point.Y) * 0.7f) * MathF.Cos(point.Y * 0.3f);
                return -depth * (0.5f + (0.5f * waves));
            });
    }
}

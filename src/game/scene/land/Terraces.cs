namespace Shaftwell.Scene;

/// <summary>The wall of a quarry with all that clings to it. The floor is open: the layers lie there.</summary>
internal sealed class Terraces(MeshBuilder mesh, Quarry quarry, QuarryLook look)
{
    private readonly Random random = new(5);

    public void Draw()
    {
        DrawWall();
        StrewStones();
        DrawSeams();
        DrawLadders();
        DrawFence();
    }

    /// <summary>Each turn of the bench is a wall with soft edges, then the way to walk on.</summary>
    private void DrawWall()
    {
        const int rings = 73;
        const int pointsPerTurn = 4;
        var grid = new Vector3[rings, pointsPerTurn * (Quarry.Turns + 1)];

        for (var ring = 0; ring < rings; ring++)
        {
            for (var turn = 0; turn <= Quarry.Turns; turn++)
            {
                var passed = turn + (ring / (rings - 1f));
                var (top, foot) = (Quarry.BenchHeight(passed - 1), Quarry.BenchHeight(passed));
                var bevel = MathF.Min(0.3f, (top - foot) * 0.3f);
                var point = turn * pointsPerTurn;
                grid[ring, point] = Point(passed, 1, top);
                grid[ring, point + 1] = Point(passed, 0.72f, top - bevel);
                grid[ring, point + 2] = Point(passed, 0.12f, foot + bevel);
                grid[ring, point + 3] = Point(passed, -0.25f, foot);
            }
        }

        mesh.Loft(grid, false, (ring, band) =>
        {
            var inks = band % pointsPerTurn == pointsPerTurn - 1 ? look.Benches : look.Walls;
            var turn = band / pointsPerTurn;
            var (here, below) = (inks[turn], inks[Math.Min(turn + 1, Quarry.Turns)]);
            return here with { Colour = Engine.Colour.Mix(here.Colour, below.Colour, ring / (rings - 1f)) };
        });
    }

    private void StrewStones()
    {
        for (var i = 0; i < 130; i++)
        {
            var turns = 0.2f + (random.NextSingle() * (Quarry.Turns + 0.7f));
            var rise = WallHeight(turns);
            var isTreasure = random.Next(5) < 3;

            if (rise < 0.5f)
            {
                continue;
            }

            // Treasure sits in the wall, stones lie at its foot.
            var spot = isTreasure
                ? Point(turns, 0.3f, Quarry.BenchHeight(turns) + (random.NextSingle() * rise * 0.7f))
                : Point(turns, -0.3f, Quarry.BenchHeight(turns) + 0.12f);
            var ink = isTreasure ? look.Palette.Treasure : look.Palette.Ore;
            var size = 0.2f + (0.26f * random.NextSingle());
            mesh.At(spot, random.Next(360), size).Lump(1, 0.85f, 1, ink, 0.2f, 0.8f);
        }
    }

    /// <summary>Where nuggets lie in a row, everybody sees why there is a pit here.</summary>
    private void DrawSeams()
    {
        foreach (var start in (ReadOnlySpan<float>)[0.8f, 1.62f, 2.3f])
        {
            for (var i = 0; i < 9; i++)
            {
                var turns = start + (i * 0.013f);
                var height = Quarry.BenchHeight(turns) + 0.7f + (0.25f * MathF.Sin(i * 1.3f));
                var size = 0.42f + (0.18f * MathF.Sin(i * 2.1f));
                mesh.At(Point(turns, 0.32f, height), i * 50).Lump(size, 0.4f, 0.4f, look.Palette.Treasure, 0.2f, 0.8f);
            }
        }
    }

    private void DrawLadders()
    {
        foreach (var turns in (ReadOnlySpan<float>)[0.62f, 1.4f, 1.86f, 2.36f])
        {
            var foot = Point(turns, -0.5f, Quarry.BenchHeight(turns));
            var outwards = SiteMap.FromAbove(foot) - quarry.Middle;

            // On the near side nobody would see them.
            if (outwards.Y < 4 && !quarry.IsOnRamp(foot))
            {
                mesh.At(foot, (-outwards).Yaw()).At(0, 0, 0, pitch: -14)
                    .Ladder(WallHeight(turns) + 1.1f, Paint.Wood.Shade(1.2f));
            }
        }
    }

    /// <summary>Around the whole rim, but for the way in.</summary>
    private void DrawFence()
    {
        const int posts = 30;
        const float spacing = 0.0275f;

        for (var i = 0; i < posts; i++)
        {
            var turns = 0.09f + (i * spacing);
            var (post, next) = (Point(turns, 2, 0), Point(turns + spacing, 2, 0));

            if (quarry.IsOnRamp(post))
            {
                continue;
            }

            mesh.At(post).Box(0.3f, 1.1f, 0.3f, i % 2 == 0 ? Paint.White : look.Palette.Warm, 0.08f, topWidth: 0.85f);

            if (i < posts - 1)
            {
                var way = next - post;
                mesh.At(post + (way / 2), way.Yaw()).At(0, 0.68f, 0).Box(0.12f, 0.2f, way.Length(), Paint.White, 0);
            }
        }
    }

    /// <summary>How high the wall rises above the bench.</summary>
    private static float WallHeight(float turns) => Quarry.BenchHeight(turns - 1) - Quarry.BenchHeight(turns);

    private Vector3 Point(float turns, float outwards, float height) => SiteMap.Ground(quarry.Wall(turns, outwards), height);
}

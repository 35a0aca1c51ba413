using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>What surveyors leave on the floor of a quarry before anybody digs: rings, flags and samples.</summary>
public sealed class SurveyMarks : SceneObject
{
    public SurveyMarks(Quarry quarry)
        : base("Survey")
    {
        Add(new Model { Mesh = SharedMesh.Of(Draw, quarry), IsStanding = true });
        Add(new UntouchedFloor(quarry));
    }

    private static void Draw(MeshBuilder mesh, Quarry quarry)
    {
        var radius = quarry.LayerRadius(0);
        var floor = mesh.At(SiteMap.Ground(quarry.Middle, quarry.LayerHeight(0)));
        DrawRings(floor, radius);
        DrawFlags(floor, radius);
        DrawSamples(floor, radius);

        floor.At(radius * 0.62f, 0, radius * 0.42f, yaw: 200).Worker(Paint.Sky);
        floor.At(radius * 0.7f, 0, radius * 0.34f, yaw: 240).Worker(Palette.Gold.Warm);
        floor.At(radius * -0.5f, 0, radius * 0.7f, yaw: 20).Crate(1.1f);
        floor.At(radius * -0.42f, 0, radius * 0.76f).Barrel(Palette.Gold.Warm);
    }

    private static void DrawRings(MeshBuilder floor, float outermost)
    {
        for (var ring = 1; ring <= 3; ring++)
        {
            var radius = (outermost * ring / 3) - 0.1f;
            var dash = Outlines.Rectangle(ring == 3 ? 0.34f : 0.2f, 0.9f);
            var dashes = (int)(radius * 2);

            for (var i = 0; i < dashes; i++)
            {
                var turned = floor.At(0, 0.03f, 0, yaw: (i + 0.5f) * 360 / dashes);
                turned.At(radius, 0, 0).Slab(dash, 0, 0, Paint.White, rim: 0);
            }
        }
    }

    private static void DrawFlags(MeshBuilder floor, float radius)
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i * MathF.PI / 4) + 0.2f);
            var flag = floor.At(cos * (radius - 0.1f), 0, sin * (radius - 0.1f));
            flag.Cylinder(0.4f, 0.18f, Paint.White, segments: 8);
            flag.Flag(i % 2 == 0 ? Palette.Gold.Warm : Palette.Gold.Cool, 2.7f);
        }
    }

    /// <summary>Rocks that show what the pit is good for.</summary>
    private static void DrawSamples(MeshBuilder floor, float radius)
    {
        const float goldenAngle = 2.4f;
        Ink stone = 0xB9795C;

        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i * goldenAngle) + 0.6f);
            var distance = radius * (0.46f + (0.21f * (i % 3)));
            var sample = floor.At(cos * distance, 0, sin * distance);
            var size = 0.55f + (0.2f * (i % 3));
            sample.At(0, size * 0.35f, 0).Lump(size, size * 0.75f, size * 0.85f, stone, 0.2f, 0.7f);

            for (var nugget = 0; nugget < 4; nugget++)
            {
                var (side, front) = MathF.SinCos(nugget * 1.7f);
                sample.At(front * 0.6f, 0.3f + (0.12f * nugget), side * 0.5f).Lump(0.3f, Paint.Gold, 0.2f, 0.85f);
            }
        }

        for (var i = 0; i < 30; i++)
        {
            var (sin, cos) = MathF.SinCos(i * goldenAngle);
            var distance = 4.6f + (MathF.Sqrt(i / 30f) * (radius - 5.6f));
            var size = 0.16f + (0.06f * (i % 4));
            floor.At(cos * distance, size * 0.3f, sin * distance, yaw: i * 50)
                .Lump(size, i % 3 == 0 ? Paint.Gold : stone, 0.2f, 0.8f);
        }
    }
}

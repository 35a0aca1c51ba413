using System.Numerics;
using Engine;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>A conveyor belt high above the ground, with nuggets that travel from one end to the other.</summary>
public sealed class Belt : SceneObject
{
    private const float Spacing = 1.25f;
    private const float Speed = 1.6f;

    /// <param name="palette">The production line.</param>
    /// <param name="from">Where the nuggets come from.</param>
    /// <param name="to">Where they go.</param>
    public Belt(Palette palette, Vector3 from, Vector3 to)
        : base("Belt")
    {
        var way = to - from;
        var length = way.Length();
        Position = from;
        Yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        Add(new Model { Mesh = SharedMesh.Of(DrawFrame, (palette, from.Y, to.Y, length)), IsStanding = true });

        var slope = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Asin(way.Y / length));
        var load = new Part("Load", SharedMesh.Of(DrawLoad, (palette, length))) { Rotation = slope };
        load.Add(new Conveying(Vector3.Transform(Vector3.UnitZ, slope)));
        Add(load);
    }

    private static void DrawFrame(MeshBuilder mesh, (Palette Palette, float From, float To, float Length) key)
    {
        var (palette, from, to, length) = key;
        var belt = mesh.At(0, 0, 0, pitch: float.RadiansToDegrees(MathF.Asin((from - to) / length)));
        belt.At(0, 0, length / 2).Box(1.9f, 0.3f, length, Paint.Charcoal, 0);

        foreach (var side in belt.BothSides())
        {
            side.At(1, -0.05f, length / 2).Box(0.3f, 0.62f, length + 0.3f, palette.Warm, 0.1f);
        }

        foreach (var share in (ReadOnlySpan<float>)[0.14f, 0.5f, 0.86f])
        {
            var height = float.Lerp(from, to, share);
            var legs = mesh.At(0, -from, length * share);
            legs.At(-0.9f, 0, 0).Box(0.3f, height, 0.3f, Paint.Steel, 0);
            legs.At(0.9f, 0, 0).Box(0.3f, height, 0.3f, Paint.Steel, 0);
            legs.At(0, height / 2, 0).Box(1.9f, 0.2f, 0.2f, Paint.Steel, 0);
        }
    }

    private static void DrawLoad(MeshBuilder mesh, (Palette Palette, float Length) key)
    {
        for (var z = Spacing / 2; z < key.Length - Spacing; z += Spacing)
        {
            mesh.At(0, 0.55f, z).Lump(0.4f, key.Palette.Treasure, 0.15f, 0.8f);
            mesh.At(0.35f, 0.46f, z + 0.45f).Lump(0.28f, key.Palette.Ore.Shade(1.1f), 0.15f, 0.8f);
        }
    }

    /// <summary>Moves the load on by one nugget, over and over, so that it seems to have no end.</summary>
    private sealed class Conveying(Vector3 direction) : Component, IUpdate
    {
        public void Update() =>
            SceneObject.Position = direction * (float)(Host.Current.Clock.Time * Speed % Spacing);
    }
}

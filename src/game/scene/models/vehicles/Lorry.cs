using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Brings the finished goods to the exchange. Each level has a colour and a cab of its own.</summary>
public sealed class Lorry : SceneObject
{
    public const int Levels = 5;

    /// <summary>Where the goods lie, on every level.</summary>
    public static readonly Vector3 CargoPlace = new(0, 1.26f, -0.95f);

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Lorry(Palette palette, int level)
        : base("Lorry")
    {
        var look = LorryLook.Of(palette, level);
        Axle[] axles = [.. look.Axles.Select(z => new Axle(look.Wheels, z))];
        Add(new Model { Mesh = SharedMesh.Of(Draw, (palette, level)) });
        Add(new RollingWheels(axles));

        foreach (var axle in axles)
        {
            Add(axle);
        }
    }

    private static void Draw(MeshBuilder mesh, (Palette Palette, int Level) key)
    {
        var look = LorryLook.Of(key.Palette, key.Level);
        mesh.At(0, 0.55f, 0).Box(1.3f, 0.42f, 5.6f, Paint.Charcoal, 0);
        DrawCab(mesh.At(0, 0, 2.15f), look);
        DrawBed(mesh.At(0, 0.98f, -0.95f), look);
    }

    private static void DrawCab(MeshBuilder mesh, LorryLook look)
    {
        mesh.At(0, 0.7f, 0).Box(2.3f, 0.8f, 1.6f, look.Body, 0.2f);
        mesh.At(0, 1.4f, 0).Cab(2.25f, look.CabHeight, 1.5f, look.Body);
        mesh.At(0, 0.5f, 0.75f).Box(2.45f, 0.4f, 0.42f, look.Trim, 0.14f);
        mesh.At(0, 0.98f, 0.78f).Grille(0.85f, 0.34f);
        mesh.At(0, 1.12f, 0.78f).Headlights(1.56f, 0.22f);

        if (look.HasSpoiler)
        {
            mesh.At(0, 1.62f + look.CabHeight, -0.1f)
                .Box(1.9f, 0.5f, 1, look.Body, 0.16f, topWidth: 0.86f, topDepth: 0.4f, lean: -0.28f);
        }

        for (var i = 0; i < look.Exhausts; i++)
        {
            mesh.At(i == 0 ? 1.02f : -1.02f, 1.6f, -0.92f).Exhaust(1.5f);
        }
    }

    /// <summary>A wooden floor between low boards, and a wall that keeps the goods from the cab.</summary>
    private static void DrawBed(MeshBuilder mesh, LorryLook look)
    {
        const float length = 3.7f;
        mesh.Box(2.5f, 0.28f, length, Paint.Wood, 0.08f);
        mesh.At(0, 0.16f, 1.8f).Box(2.5f, 0.95f, 0.2f, look.Trim, 0.08f);

        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.At(side * 1.22f, 0.14f, 0).Box(0.16f, look.Boards, length, look.Body, 0.07f);
        }

        mesh.At(0, 0.14f, -1.8f).Box(2.5f, look.Boards, 0.14f, look.Body, 0.07f);
    }
}

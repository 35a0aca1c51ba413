/*
 * Builds a tracked machine once, in the constructor, as a tree of parts, and leaves its movement
 * to whoever holds it. The rocks hang on the blade, and the upper rocks on the lower ones, so
 * turning the blade carries the load and its falling ore along. The static methods draw the
 * meshes, each in the space of its own part; those for upgrades also take a coat or a turn and
 * grow with it.
 */
using Engine.Picture;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Pushes the rock that the diamond quarry breaks off to its loader.</summary>
public sealed class Bulldozer : Part
{
    public Bulldozer(Palette palette)
        : base("Bulldozer", SharedMesh.Of(DrawBody, palette))
    {
        Blade = new Part("Blade", SharedMesh.Of(DrawFirstBlade), new Vector3(0, 0.75f, 0.4f));
        // Places count from the parent: with the blade level, the rocks lie 0.75 - 0.4 = 0.35 high
        // and 0.4 + 3.2 = 3.6 ahead.
        Rocks = new Part("Rocks", SharedMesh.Of(DrawRocks, palette), new Vector3(0, -0.4f, 3.2f));
        MoreRocks = new Part("MoreRocks", SharedMesh.Of(DrawMoreRocks, palette), new Vector3(0, 0.75f, 0.1f));
        Falling = Clouds.FallingOre(palette);
        Rocks.Add(MoreRocks);
        Blade.Add(Rocks);
        Blade.Add(new SceneObject("Falling") { Falling }.At(0, 0.3f, 3.2f));
        // Hung on the blade and not on the body, so that it turns about the same hinges.
        Blade.EquipFor(UpgradeTypes.Diamond_Mine_BulldozerLoadUnloadDuration, Equipment.Piece(1, FindInk, DrawLargeBlade));
        Add(Blade);
        this.EquipFor(
            UpgradeTypes.Diamond_Mine_GiantOreDumpsChance,
            new Extra(1, turn => SharedMesh.Of(DrawGiantChunk, palette, turn), new Vector3(0, 3.1f, -0.6f)) { IsReplaced = true, Room = new Vector3(0.3f) });
        Add(Equipment.Chimneys(1, FindInk, new Vector3(0, 1.9f, 0.9f), 0.65f));
        Add(Equipment.Ballast(2, FindInk, new Vector3(0, 1.4f, -2), 0.7f));
        Add(Equipment.Crown(new Vector3(0, 3.45f, -0.6f), new Vector2(1.7f, 1.5f)));

        Ink FindInk() => palette.Warm;
    }

    /// <summary>Turns about its hinges on both sides of the body.</summary>
    public Part Blade { get; }

    /// <summary>What it pushes.</summary>
    public Part Rocks { get; }

    /// <summary>What lies on top of a giant chunk.</summary>
    public Part MoreRocks { get; }

    /// <summary>Ore that rolls off its blade.</summary>
    public Particles Falling { get; }

    private static void DrawBody(MeshBuilder mesh, Palette palette)
    {
        mesh.At(-1.25f, 0, 0).Track(4, 1.1f, 0.75f);
        mesh.At(1.25f, 0, 0).Track(4, 1.1f, 0.75f);
        mesh.At(0, 0.8f, 0.2f).Box(1.9f, 1.2f, 3, palette.Warm, 0.22f);
        mesh.At(0, 1.1f, 1.68f).Grille(1.2f, 0.6f);
        // The giant chunk and the crown are placed above this cab by the same -0.6, so they have
        // to move with it.
        mesh.At(0, 1.7f, -0.6f).Cab(1.7f, 1.4f, 1.5f, palette.Warm.Shade(1.05f));
        mesh.At(0.5f, 2, 1).Exhaust(0.9f);
    }

    /// <summary>With wings that keep the rocks on it. It gets higher.</summary>
    private static void DrawLargeBlade(MeshBuilder mesh, MachineCoat coat)
    {
        // Two storeys give 1.3 + 0.3 = 1.6. The wings use the same factor for their place and
        // height, so they keep up with the blade.
        var height = 1.3f + (0.15f * coat.Storeys);
        DrawBlade(mesh.At(0, 0.1f, 0.1f).Stretch(1.25f, height, 1), coat.Trim, coat.Ink);

        foreach (var side in mesh.BothSides())
        {
            side.At(2.65f, -0.65f * height, 2.6f).Box(0.3f, 1.6f * height, 1.5f, coat.Trim, 0.08f);
        }
    }

    /// <summary>On the roof, as a trophy: each time with one more gem.</summary>
    private static void DrawGiantChunk(MeshBuilder roof, Palette palette, int turn)
    {
        var coat = new MachineCoat(palette.Warm, turn);
        var size = 0.62f + (0.08f * coat.Storeys);
        roof.Cylinder(1.8f * size, 0.35f, coat.Trim, segments: 10);
        var rock = roof.At(0, 0.9f * size, 0, scale: size);
        rock.Lump(1.2f, 0.95f, 1.1f, palette.Ore, 0.15f, 0.9f);

        // The ring lies in the scaled space of the rock and widens with it; turn 2 gives five
        // gems.
        foreach (var gem in rock.At(0, 0.4f, 0).Ring(3 + turn, 0.65f))
        {
            gem.At(0, 0, 0, pitch: 35, scale: 0.75f).Gem(palette.Treasure);
        }
    }

    private static void DrawFirstBlade(MeshBuilder mesh) => DrawBlade(mesh, Paint.Steel, Paint.White);

    private static void DrawBlade(MeshBuilder mesh, Ink ink, Ink edge)
    {
        // X is the distance ahead of the hinges and Y the height, once the yaw has turned the
        // plate. The middle of the face lies back at 2.15 between edges at 2.3, which makes it
        // hollow.
        Vector2[] side =
        [
            new(1.9f, -0.65f), new(2.3f, -0.7f), new(2.15f, 0.05f), new(2.3f, 0.95f), new(2.05f, 1), new(1.8f, 0.15f),
        ];
        mesh.At(0, 0, 0, yaw: -90).Plate(side, 4.2f, ink, edge, 0.06f);

        foreach (var arm in mesh.At(0, -0.15f, 0.8f).Row(2, 3.5f))
        {
            arm.Box(0.25f, 0.3f, 2.4f, Paint.Charcoal, 0);
        }
    }

    private static void DrawRocks(MeshBuilder mesh, Palette palette) => mesh.OreHeap(palette, 2.6f, 0.9f, 1.8f, 10);

    private static void DrawMoreRocks(MeshBuilder mesh, Palette palette)
    {
        mesh.OreHeap(palette, 1.9f, 0.9f, 1.4f, 8);
        mesh.At(0, 0.6f, 0).Treasure(palette);
    }
}

using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Nods all day and draws liquid emeralds out of the ground.</summary>
public sealed class PumpJack : SceneObject
{
    private readonly Sway nodding = new(Vector3.UnitZ, 14, 4.2f);

    public PumpJack()
        : base("PumpJack")
    {
        var beam = new TierPart("Beam", DrawBeam, Palette.Emerald, new Vector3(0, 3.8f, 0));
        beam.Add(nodding);
        beam.Add(Equipment.Piece(1, FindInk, DrawLargeBeam));
        beam.EquipFor(Line.Emerald.Mine.GemChance, Equipment.Piece(1, FindInk, GemSetting.Draw, new Vector3(0, 0.35f, 0), 0.55f));
        Add(new TierPart("Base", DrawBase, Palette.Emerald, isStanding: true));
        Add(beam);
        Add(Equipment.Chimneys(2, FindInk, new Vector3(-1.6f, 0.2f, -1.9f), 0.9f));
        Add(Equipment.Piece(3, FindInk, DrawCranks, new Vector3(-1.9f, 1.3f, 0)));
        Add(Equipment.GoldFlag(new Vector3(-2.9f, 0.3f, -1), 3.4f));

        Ink FindInk() => Palette.Emerald.OfGear(beam.Tier);
    }

    public bool IsPumping
    {
        get => nodding.Enabled;
        set => nodding.Enabled = value;
    }

    private static void DrawBase(MeshBuilder mesh, Palette palette, int tier)
    {
        var ink = palette.OfTier(tier);
        mesh.Slab(Outlines.Round(6.4f, 3, 0.5f, 3), 0, 0.3f, palette.Plinth, palette.PlinthSide, 0.1f);
        mesh.At(0, 0.2f, -0.7f, pitch: 9).Box(0.34f, 3.6f, 0.34f, ink, 0);
        mesh.At(0, 0.2f, 0.7f, pitch: -9).Box(0.34f, 3.6f, 0.34f, ink, 0);
        mesh.At(-2, 0.3f, 0).Box(1.5f, 1.2f, 1.3f, Paint.DarkSteel, 0.14f);
        mesh.At(2.45f, 0.2f, 0).Cylinder(0.3f, 1.1f, Paint.Steel, segments: 8);

        if (tier > 1)
        {
            DrawTowers(mesh, ink, 3.4f + (tier * 0.6f));
        }
    }

    /// <summary>They hold the beam from both sides.</summary>
    private static void DrawTowers(MeshBuilder mesh, Ink ink, float height)
    {
        foreach (var z in (ReadOnlySpan<float>)[-1.5f, 1.5f])
        {
            var tower = mesh.At(0, 0.2f, z);
            tower.Box(2, height, 0.9f, ink, 0.16f, topWidth: 0.6f);
            tower.At(0, height * 0.5f, 0).Box(1.9f, 0.5f, 1, Paint.White, 0);
            tower.At(0, height + 0.3f, 0).Ball(0.7f, Paint.Gold);
        }
    }

    /// <summary>With a larger head and heavier weights.</summary>
    private static void DrawLargeBeam(MeshBuilder mesh, MachineCoat coat)
    {
        Vector2[] head = [new(1.8f, -1.5f), new(2.8f, -1.6f), new(3.3f, 0), new(2.8f, 1.6f), new(1.8f, 1.5f)];
        mesh.At(0, -0.4f, 0).Box(4, 0.8f, 0.8f, coat.Ink, 0.1f);
        mesh.Plate(head, 1.2f, coat.Trim, coat.Ink);

        for (var i = 0; i <= coat.Storeys; i++)
        {
            mesh.At(-2.3f, i - 0.9f, 0).Box(1.5f, 0.9f, 1.6f, coat.Ink, 0.16f);
        }

        mesh.At(-2.3f, coat.Storeys + 0.1f, 0).Box(1.9f, 0.5f, 2, coat.Trim, 0.16f);
    }

    /// <summary>Heavy wheels on both sides of the engine, which lift the beam.</summary>
    private static void DrawCranks(MeshBuilder mesh, MachineCoat coat)
    {
        var radius = 1.1f + (0.15f * coat.Storeys);

        foreach (var yaw in (ReadOnlySpan<float>)[0, 180])
        {
            var crank = mesh.At(0, 0, 0, yaw: yaw).At(0, 0, 0.75f, pitch: 90);
            crank.Cylinder(radius, 0.35f, coat.Ink, segments: 16, hasBase: true);
            crank.At(radius * 0.35f, 0.3f, -radius * 0.35f, yaw: 45).Box(radius * 1.2f, 0.3f, radius * 0.5f, coat.Trim, 0.08f);
        }
    }

    private static void DrawBeam(MeshBuilder mesh, Palette palette, int tier)
    {
        var ink = palette.OfTier(tier);
        Vector2[] head = [new(2, -1), new(2.7f, -1.1f), new(3, 0), new(2.7f, 1.1f), new(2, 1)];
        mesh.At(0, -0.25f, 0).Box(5, 0.5f, 0.5f, ink, 0.1f);
        mesh.Plate(head, 0.7f, ink.Shade(1.1f), Paint.White);
        mesh.At(-2.1f, -0.6f, 0).Box(1, 1, 1, Paint.Charcoal, 0.16f);
        mesh.At(2.75f, -2.9f, 0).Cylinder(0.06f, 2.2f, Paint.Charcoal, segments: 5);
    }
}

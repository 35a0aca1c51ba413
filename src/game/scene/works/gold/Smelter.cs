using Engine.Contacts;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    /// <summary>Beside it, and behind it.</summary>
    private static readonly Vector2 HiddenRoad = new(10, 16);

    /// <summary>So many tiers two upgrades have.</summary>
    private const int Prizes = 2 * Building.Tiers;

    /// <summary>Its neighbours are near.</summary>
    private static readonly Vector3 Upwards = new(0.1f, 0.2f, 0.1f);

    private static readonly Rings ShaftRings = new(Most: 4, Height: 1.7f);
    private static readonly Rings ChimneyRings = new(Most: 4, Height: 2);

    public Smelter(Palette palette)
        : base("Smelter")
    {
        Kiln = new Kiln(palette);
        Add(Kiln);
        Add(new Ducking { Reach = HiddenRoad });
        Add(new BoxCollider { Size = Size, Centre = Kiln.Middle with { Y = Size.Y / 2 }, IsTrigger = true });
        AddExtra(DrawShaft, Kiln.Middle + new Vector3(0, 4.9f, 0));
        AddExtra(DrawChimney, new Vector3(-5.2f, Houses.PlinthHeight, -4));
        AddExtra(DrawChimney, new Vector3(3.2f, Houses.PlinthHeight, -4));
        Add(new Extra(1, Prizes, static tiers => SharedMesh.Of(DrawCrown, tiers), Kiln.Middle + new Vector3(0, 4.3f, 0))
        {
            IsPrize = true, Room = Upwards,
        });

        void AddExtra(Action<MeshBuilder, Palette, int> draw, Vector3 place) =>
            Add(new Extra(1, int.MaxValue, Extra.Storeys(draw, () => palette.OfRank), place) { Room = Upwards });
    }

    public Kiln Kiln { get; }

    /// <summary>For a fire of its own.</summary>
    private static void DrawChimney(MeshBuilder mesh, Palette palette, int purchases)
    {
        mesh.Cylinder(1.3f, 3, palette.Wall, 1.1f);
        ChimneyRings.Chimney(mesh.At(0, 3, 0), purchases, palette.Cool, 1.1f).Smoke(1.6f);
    }

    /// <summary>The higher the ore falls in, the hotter it burns.</summary>
    private static void DrawShaft(MeshBuilder kiln, Palette palette, int purchases)
    {
        kiln.Cylinder(3.3f, 1.9f, palette.Brick, 2.6f, segments: 18);
        var top = ShaftRings.Pile(kiln.At(0, 1.9f, 0), purchases, palette.Noble, static (ring, ink) =>
            ring.Cylinder(2.6f, ShaftRings.Height, ink, segments: 18));
        top.Lathe(
            [(2.6f, 0), (3.1f, 0.2f), (3.1f, 0.9f), (2.5f, 0.9f), (0, 0.6f)],
            static band => band < 3 ? Paint.White : Paint.Molten,
            segments: 18);
        top.At(0, 0.9f, 0).Smoke(1.4f);
    }

    /// <summary>For each tier that is complete its points are higher.</summary>
    private static void DrawCrown(MeshBuilder kiln, int tiers)
    {
        var height = 1.8f + (tiers * 0.3f);
        kiln.Lathe([(3.4f, 0), (3.9f, 0.2f), (3.9f, 1.2f), (3.4f, 1.2f)], Paint.Gold, segments: 18);

        foreach (var point in kiln.At(0, 0.9f, 0).Ring(6, 3.7f))
        {
            point.Stretch(1, 1, 0.4f).Lathe([(1.5f, 0), (0.2f, height)], Paint.Gold, segments: 8);
        }
    }
}

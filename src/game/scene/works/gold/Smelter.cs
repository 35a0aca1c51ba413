using Engine.Contacts;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    private const int MostStoreys = 4;

    /// <summary>So many tiers two upgrades have.</summary>
    private const int Prizes = 2 * Building.Tiers;

    /// <summary>Its neighbours are near.</summary>
    private static readonly Vector3 Upwards = new(0.2f, 0.5f, 0.2f);

    public Smelter(Palette palette)
        : base("Smelter")
    {
        Kiln = new Kiln(palette);
        Add(Kiln);
        Add(new BoxCollider { Size = Size, Centre = Kiln.Middle with { Y = Size.Y / 2 }, IsTrigger = true });
        AddExtra(1, DrawChimney, new Vector3(-5.2f, Houses.PlinthHeight, -3.7f));
        AddExtra(2, DrawShaft, Kiln.Middle + new Vector3(0, 4.9f, 0));
        AddExtra(3, DrawTank, new Vector3(-5.2f, Houses.PlinthHeight, 2.4f));
        AddExtra(4, DrawChimney, new Vector3(3.4f, Houses.PlinthHeight, -4.4f));
        Add(new Extra(1, Prizes, static tiers => SharedMesh.Of(DrawCrown, tiers), Kiln.Middle + new Vector3(0, 4.3f, 0))
        {
            IsPrize = true, Room = Upwards,
        });

        void AddExtra(int order, Action<MeshBuilder, Palette, int> draw, Vector3 place) =>
            Add(new Extra(order, MostStoreys, Extra.Storeys(draw, () => palette.OfRank), place) { Room = Upwards });
    }

    public Kiln Kiln { get; }

    /// <summary>For a fire of its own.</summary>
    private static void DrawChimney(MeshBuilder mesh, Palette palette, int storeys) =>
        mesh.Chimney(6 + (storeys * 1.7f), palette.Cool, Paint.White, 1.1f);

    /// <summary>The higher the ore falls in, the hotter it burns.</summary>
    private static void DrawShaft(MeshBuilder kiln, Palette palette, int storeys)
    {
        var height = 3.1f + (storeys * 1.3f);
        kiln.Lathe(
            [(3.1f, 0), (2.3f, 1.6f), (2.1f, height), (2.7f, height + 0.2f), (2.7f, height + 0.9f), (2.2f, height + 0.9f), (0, height + 0.5f)],
            band => band switch { < 2 => palette.Noble, < 5 => Paint.White, _ => Paint.Molten },
            segments: 18);
        kiln.At(0, height + 0.9f, 0).Smoke(1.4f);
    }

    private static void DrawTank(MeshBuilder mesh, Palette palette, int storeys) =>
        mesh.Silo(1.5f, 2.4f + (storeys * 1.5f), palette.Warm, Paint.White);

    /// <summary>For each tier that is complete its points are higher.</summary>
    private static void DrawCrown(MeshBuilder kiln, int tiers)
    {
        var height = 1.8f + (tiers * 0.5f);
        kiln.Lathe([(3.4f, 0), (3.9f, 0.2f), (3.9f, 1.2f), (3.4f, 1.2f)], Paint.Gold, segments: 18);

        foreach (var point in kiln.At(0, 0.9f, 0).Ring(8, 3.7f))
        {
            point.Lathe([(0.7f, 0), (0, height)], Paint.Gold, segments: 5);
            point.At(0, height, 0).Ball(0.45f, Paint.Red, 8, 5);
        }
    }
}

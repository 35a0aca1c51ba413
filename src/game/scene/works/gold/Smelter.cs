using Engine.Contacts;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    /// <summary>They last until its upgrades are nearly complete. So only the last ones turn it to gold.</summary>
    private const int MostStoreys = 8;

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
        AddExtra(1, DrawShaft, Kiln.Middle + new Vector3(0, 4.9f, 0));
        AddExtra(2, DrawChimney, new Vector3(-5.2f, Houses.PlinthHeight, -4));
        AddExtra(3, DrawChimney, new Vector3(3.2f, Houses.PlinthHeight, -4));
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
        mesh.Chimney(5 + Rise(storeys), palette.Cool, Paint.White, 1.1f);

    /// <summary>The higher the ore falls in, the hotter it burns.</summary>
    private static void DrawShaft(MeshBuilder kiln, Palette palette, int storeys)
    {
        var height = 1.6f + Rise(storeys);
        kiln.Lathe(
            [(3.1f, 0), (2.3f, 1.6f), (2.1f, height), (2.7f, height + 0.2f), (2.7f, height + 0.9f), (2.2f, height + 0.9f), (0, height + 0.5f)],
            band => band switch { < 2 => palette.Noble, < 5 => Paint.White, _ => Paint.Molten },
            segments: 18);
        kiln.At(0, height + 0.9f, 0).Smoke(1.4f);
    }

    /// <summary>The first storeys are the highest, for the player begins with a low kiln.</summary>
    private static float Rise(int storeys) => 2.7f * MathF.Sqrt(storeys);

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

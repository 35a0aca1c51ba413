using Engine.Contacts;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The kiln with all that the player adds to it, which stays there whatever the kiln wears.</summary>
public sealed class Smelter : SceneObject
{
    /// <summary>What drives behind its chimneys and the kiln is hidden.</summary>
    private static readonly Vector3 Size = new(11, 9, 8);

    /// <summary>Its neighbours are near.</summary>
    private static readonly Vector3 Upwards = new(0.1f, 0.2f, 0.1f);

    /// <summary>From the middle of the kiln to those of its chimneys.</summary>
    private const float ToChimney = 3.9f;

    /// <summary>In which directions they stand, in degrees from the kiln's mouth: each is seen well, and clear of the belt.</summary>
    private static readonly float[] Directions = [-65, 65, -105, 105, -145];

    /// <summary>On both sides of the channel into which the kiln pours its gold.</summary>
    private static readonly Vector3[] Crucibles = [new(-4.5f, Houses.PlinthHeight, 3.7f), new(1.9f, Houses.PlinthHeight, 3.7f)];

    public Smelter()
        : base("Smelter")
    {
        Kiln = new Kiln();
        Add(Kiln);
        var mantle = new TierPart("Mantle", DrawMantle, Palette.Gold, Kiln.Middle, isStanding: true);
        Add(mantle);
        Add(new BoxCollider { Size = Size, Centre = Kiln.Middle with { Y = Size.Y / 2 }, IsTrigger = true });
        this.EquipFor(Line.Gold.Refinery.Speed, Chimneys.Of(Directions.Select(PlaceOf), FindInk, height: 6, radius: 0.95f));
        this.EquipFor(
            Line.Gold.Refinery.OrePerProduct,
            Crucibles.Select((place, index) => Equipment.Piece(index + 1, FindInk, Crucible.Draw, place, size: 0.9f, room: 0.2f)));
        Add(new Extra(1, static tiers => SharedMesh.Of(DrawCrown, tiers), Kiln.Middle + new Vector3(0, 5.2f, 0))
        {
            IsPrize = true, Room = Upwards,
        });

        Ink FindInk() => Palette.Gold.OfGear(mantle.Tier);
    }

    public Kiln Kiln { get; }

    private static Vector3 PlaceOf(float direction)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(direction));
        return Kiln.Middle + (ToChimney * new Vector3(sin, 0, cos));
    }

    /// <summary>Hoops hold the kiln together: first a single one, and from the second tier on a striped mantle of them, which gets higher.</summary>
    private static void DrawMantle(MeshBuilder kiln, Palette palette, int tier)
    {
        const float height = 0.95f;
        var ink = palette.OfTier(tier);
        var hoops = tier == 1 ? 1 : 2 + tier;

        for (var i = 0; i < hoops; i++)
        {
            kiln.At(0, 0.9f + (i * height), 0).Cylinder(4.5f - (i * 0.12f), height, i % 2 == 0 ? ink : Paint.White, rim: 0.14f, segments: 18);
        }
    }

    /// <summary>For each tier that is complete its points are higher.</summary>
    private static void DrawCrown(MeshBuilder neck, int tiers) => neck.Crown(2.7f, 1.8f + (tiers * 0.2f));
}

using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle carries. As one piece it grows with the load; as ten pieces, its children, it is filled up one by
/// one. Its place is where it lies.
/// </summary>
public sealed class Cargo : SceneObject
{
    private const int Count = 10;
    private static readonly Vector3 BarDistances = new(1, 0.5f, 1.16f);

    private Cargo()
        : base("Cargo")
    {
    }

    /// <summary>Ore in the bed of a dumper.</summary>
    public static Cargo Ore(Palette palette) => Whole(DrawOre, palette);

    /// <summary>Ore in the basket of a drone.</summary>
    public static Cargo Basket(Palette palette) => Whole(DrawBasket, palette);

    /// <summary>What one sees through the window of a full tanker.</summary>
    public static Cargo Liquid(Palette palette) => Whole(DrawLiquid, palette);

    /// <summary>Ore in a tub on rails.</summary>
    public static Cargo Tub(Palette palette) => Whole(MineCart.DrawOre, palette);

    /// <summary>Bars on a lorry.</summary>
    public static Cargo BarPieces(Palette palette)
    {
        var cargo = new Cargo();

        for (var i = 0; i < Count; i++)
        {
            cargo.Add(new Part("Piece", SharedMesh.Of(DrawBar, palette), Place(i) * BarDistances));
        }

        return cargo;
    }

    private static Cargo Whole(Action<MeshBuilder, Palette> draw, Palette palette)
    {
        var cargo = new Cargo();
        cargo.Add(new Model { Mesh = SharedMesh.Of(draw, palette) });
        return cargo;
    }

    /// <summary>Two rows of three, a row of three on top of them, and one on top of all.</summary>
    private static Vector3 Place(int index) => index switch
    {
        < 6 => new((index % 2) - 0.5f, 0, 1 - (index / 2)),
        < 9 => new(0, 1, 7 - index),
        _ => new(0, 2, 0),
    };

    private static void DrawOre(MeshBuilder mesh, Palette palette) =>
        mesh.At(0, 0.1f, 0).OreHeap(palette, 2.3f, 1.3f, 2.8f, 16);

    private static void DrawBasket(MeshBuilder mesh, Palette palette) =>
        mesh.OreHeap(palette, 1.9f, 0.9f, 1.9f, 12);

    private static void DrawLiquid(MeshBuilder mesh, Palette palette) =>
        mesh.At(0, 0, -0.56f, pitch: 90).Cylinder(1.16f, 1.12f, palette.Treasure, rim: 0, segments: 12);

    private static void DrawBar(MeshBuilder mesh, Palette palette) => mesh.Bar(palette, 0.96f, 0.5f, 1.1f);
}

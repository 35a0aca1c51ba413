using System.Numerics;

namespace Render.World;

/// <summary>
/// A direction from which the world is seen without perspective, by the player or by the sun. A place then has a
/// position across, up and towards whoever looks, in units of the world.
/// </summary>
internal readonly record struct Outlook(Vector3 Across, Vector3 Up, Vector3 Towards)
{
    /// <param name="towards">From the world to whoever looks, of length 1.</param>
    /// <param name="up">Roughly up in the picture.</param>
    public static Outlook From(Vector3 towards, Vector3 up)
    {
        var across = Vector3.Normalize(Vector3.Cross(up, towards));
        return new Outlook(across, Vector3.Cross(towards, across), towards);
    }

    public Vector3 Of(Vector3 place) =>
        new(Vector3.Dot(place, Across), Vector3.Dot(place, Up), Vector3.Dot(place, Towards));

    /// <summary>The box, in this outlook, around a box of the world.</summary>
    public Box Of(in Box box)
    {
        var middle = Of(box.Middle);
        var half = box.Size / 2;
        var reach = new Vector3(Reach(Across, half), Reach(Up, half), Reach(Towards, half));
        return new Box(middle - reach, middle + reach);
    }

    /// <summary>Takes places of the world to numbers from 0 to 1 within a box of this outlook, the nearest at 0.</summary>
    public Matrix4x4 ToShares(in Box box)
    {
        var scale = Vector3.One / box.Size;
        return new Matrix4x4(
            Across.X * scale.X, Up.X * scale.Y, -Towards.X * scale.Z, 0,
            Across.Y * scale.X, Up.Y * scale.Y, -Towards.Y * scale.Z, 0,
            Across.Z * scale.X, Up.Z * scale.Y, -Towards.Z * scale.Z, 0,
            -box.Low.X * scale.X, -box.Low.Y * scale.Y, box.High.Z * scale.Z, 1);
    }

    /// <summary>The same from -1 to 1, as the graphics card wants it.</summary>
    public Matrix4x4 ToClip(in Box box) =>
        ToShares(box) * Matrix4x4.CreateScale(2) * Matrix4x4.CreateTranslation(-1, -1, -1);

    private static float Reach(Vector3 axis, Vector3 half) => Vector3.Dot(Vector3.Abs(axis), half);
}

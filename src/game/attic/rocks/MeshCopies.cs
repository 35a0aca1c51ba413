using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>Where the graphics card repeats a mesh.</summary>
internal static class MeshCopies
{
    private const string PositionBuffer = "positionBuffer";

    /// <summary>Lays out all copies, each turned by chance.</summary>
    public static void PlaceCopies(this Material material, Vector4[] places, Colour colour)
    {
        var random = Host.Current.Random;
        var tint = new Vector4(colour.Red, colour.Green, colour.Blue, colour.Alpha);
        material.MoveCopies(places);
        material.Set("rotateBuffer", Array.ConvertAll(places, _ => new Vector4(0, random.Next(360), 0, 0)));
        material.Set("colorBuffer", Array.ConvertAll(places, _ => tint));
    }

    public static void MoveCopies(this Material material, Vector4[] places) => material.Set(PositionBuffer, places);
}

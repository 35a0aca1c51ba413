namespace Shaftwell.Scene;

/// <summary>A board with a little padlock: this land is for sale.</summary>
public sealed class SaleBoard(Palette palette) : Structure("SaleBoard", SharedMesh.Of(Draw, palette))
{
    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        const int steps = 6;

        foreach (var post in mesh.At(0, 0, -0.2f).Row(2, 3.4f))
        {
            post.Box(0.26f, 2.2f, 0.26f, Paint.DarkWood, 0);
        }

        var board = mesh.At(0, 1.5f, 0.3f, pitch: -30);
        board.At(0, 1, 0).Plate(Outlines.Round(5, 2.6f, 0.4f), 0.3f, palette.Sign, Paint.White, 0.1f);
        board.At(0, 0.7f, 0).Plate(Outlines.Round(1.3f, 1, 0.2f), 0.42f, Paint.White, rim: 0.05f);
        board.At(0, 0.55f, 0.24f).Box(0.2f, 0.36f, 0.1f, palette.Sign, 0);

        var shackle = new Vector3[steps + 1];

        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / steps);
            shackle[i] = new Vector3(cos * 0.4f, 1.25f + (sin * 0.46f), 0.14f);
        }

        board.Tube(shackle, 0.13f, Paint.White, 6);
    }
}

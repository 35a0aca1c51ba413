namespace Shaftwell.Scene;

/// <summary>A timbered way into a hill. While the land is for sale it is boarded up.</summary>
/// <param name="isBoarded">Whether boards are nailed across it.</param>
/// <param name="radius">Half the width of the opening.</param>
public sealed class MinePortal(bool isBoarded, float radius = 1.7f)
    : Structure("MinePortal", SharedMesh.Of(Draw, isBoarded, radius))
{
    private const float Height = 2;
    private const float Flatness = 0.42f;

    private static void Draw(MeshBuilder mesh, bool isBoarded, float radius)
    {
        mesh.Plate(Arch(radius + 0.5f, Height), 1.5f, Paint.Wood.Shade(0.8f), Paint.Wood, 0.12f);
        mesh.Plate(Arch(radius, Height - 0.2f), 1.7f, 0x3A2F45, Paint.Charcoal, 0.04f);

        foreach (var post in mesh.At(0, 0, 0.7f).Row(2, (radius * 2) + 0.7f))
        {
            post.Box(0.55f, Height + 0.5f, 0.9f, Paint.Wood.Shade(1.1f), 0.08f);
        }

        mesh.At(0, Height + (radius * Flatness), 0.75f).Box((radius * 2) + 2, 0.6f, 1, Paint.Wood.Shade(1.16f), 0.1f);

        if (isBoarded)
        {
            var board = Paint.Wood.Shade(1.2f);
            mesh.At(0, 0.7f, 1.15f, roll: 16).Box(radius * 2.5f, 0.62f, 0.2f, board, 0);
            mesh.At(0, 1.3f, 1.3f, roll: -14).Box(radius * 2.5f, 0.62f, 0.2f, board.Shade(0.92f), 0);
            mesh.At(0, 2.3f, 1.2f, roll: 5).Box(radius * 2.3f, 0.55f, 0.2f, board, 0);
        }
    }

    private static Vector2[] Arch(float radius, float height) => Openings.Arch(radius, height, Flatness, 6);
}

/*
 * Draws the oven of the gold works, its plinth and its props into one shared mesh. Draw lays the
 * plinth, hands DrawKiln a builder moved to Middle, then sets the channel, a worker and barrels on
 * the site. Smelter places its mantle, chimneys and crown around Middle too, so they move with it.
 */
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The oven of a foundry, with the ground that all of it stands on.</summary>
public sealed class Kiln() : Structure("Kiln", SharedMesh.Of(Draw))
{
    /// <summary>Where the oven itself stands.</summary>
    public static readonly Vector3 Middle = new(-1, Houses.PlinthHeight, -1);

    private static void Draw(MeshBuilder mesh)
    {
        var site = mesh.Plinth(Palette.Gold, 13.5f, 10.5f, 2);
        // Middle already counts the plinth's height, so it is applied to mesh, not to site. The
        // channel below repeats its x of -1 and does not follow when Middle changes.
        DrawKiln(mesh.At(Middle));

        // The molten gold runs out of the kiln's mouth.
        site.At(-1, 0, 4.2f).Box(1.3f, 0.55f, 2.2f, Paint.DarkSteel);
        site.At(-1, 0.5f, 4.25f).Box(0.8f, 0.12f, 2.2f, Paint.Molten, 0);

        site.At(-2.6f, 0, 4.3f, yaw: 60).Worker(Paint.Sky);
        site.At(-5.4f, 0, 2.6f).Barrel(Palette.Gold.Warm);
        site.At(-5.6f, 0, 1.3f).Barrel(Palette.Gold.Cool);
    }

    private static void DrawKiln(MeshBuilder kiln)
    {
        // Twenty points make bands 0 to 18, so adding a point shifts the numbers in the switch.
        // Band 18, from radius 0.9 to 0 at height 8.4, is the glowing floor inside the chimney.
        kiln.Lathe(
            [
                (4.1f, 0), (4.15f, 0.9f), (3.95f, 1), (3.9f, 2.2f), (4, 2.3f), (3.95f, 2.7f), (3.75f, 2.8f),
                (3.2f, 4.4f), (3.25f, 4.5f), (3.1f, 4.9f), (2.9f, 4.95f), (1.9f, 6.2f), (1.35f, 6.8f), (1.3f, 8.2f),
                (1.65f, 8.25f), (1.65f, 8.8f), (1.5f, 8.9f), (1, 8.9f), (0.9f, 8.4f), (0, 8.4f),
            ],
            band => band switch
            {
                < 2 => Paint.DarkSteel,
                7 or 8 or 9 or 14 or 15 => Palette.Gold.Bright,
                3 or 4 or 5 or 13 or 16 => Palette.Gold.Wall,
                > 17 => Paint.Molten,
                _ => Palette.Gold.Brick,
            },
            segments: 18);

        kiln.At(0, 8.9f, 0).Smoke(1.1f);
        kiln.At(0, 1.3f, 5.2f).Attach(static () => new SceneObject("Fire")
        {
            new Light { Colour = new Colour(1, 0.42f, 0.1f), Strength = 1.8f }, Clouds.Sparks(),
        });
        kiln.At(0, 0, 3.55f).Plate(Openings.Arch(1.75f, 1.5f), 1.2f, Palette.Gold.Wall, Palette.Gold.PlinthSide, 0.12f);
        // Narrower than the frame but further forward, so the glow fills the arch.
        kiln.At(0, 0, 3.7f).Plate(Openings.Arch(1.25f, 1.2f), 1.3f, Paint.Molten, rim: 0.05f);

        // A peephole on the side.
        var hole = kiln.At(3.6f, 1.1f, 1.2f, yaw: 70, pitch: 90);
        hole.Cylinder(0.7f, 0.5f, Palette.Gold.Wall);
        // Thinner but 0.06 longer than the ring around it, so its glowing end is not buried.
        hole.Cylinder(0.48f, 0.56f, Paint.Molten);
    }
}

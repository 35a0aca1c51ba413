/*
 * Models the gear that piles up around a mine, each kind as a static method that draws upwards
 * from the ground of its builder. Pieces is the way in from outside, and its entries fit what a
 * Belonging takes: it passes the number of purchases, capped at the most storeys, and later puts a
 * mast at the top of the finished mesh. The screw and the blades of the fan are attached as parts
 * of their own, since they turn while the rest stands still.
 */
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>What gathers around a mine: all that its miners work with.</summary>
public static class MineRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces =
        [DrawTub, DrawDrill, DrawTimber, DrawLamps, DrawFan, DrawPowder, DrawTub, DrawDrill];

    /// <summary>Tubs full of ore on a piece of their track. Nobody has time to empty them.</summary>
    private static void DrawTub(MeshBuilder mesh, Palette palette, int tubs)
    {
        var track = mesh.At(0, 0, 0, yaw: 75, scale: 1.4f);

        foreach (var sleeper in track.At(0, 0, 0, yaw: 90).Row(4, 0.85f))
        {
            sleeper.Box(0.32f, 0.12f, 1.9f, Paint.DarkWood, 0);
        }

        for (var i = 0; i < tubs; i++)
        {
            // The step of 1.5 is in units of the track, so with its scale of 1.4 each tub stands
            // 2.1 above the last.
            var tub = track.At(0, i * 1.5f, 0, yaw: i * 35);
            MineCart.Draw(tub, palette);
            MineCart.DrawOre(tub.At(MineCart.Hold.Place), palette);
        }
    }

    /// <summary>A screw that goes into the ground between four legs, under a tower for its rods.</summary>
    private static void DrawDrill(MeshBuilder mesh, Palette palette, int storeys)
    {
        mesh.Lump(1.5f, 0.7f, 1.5f, palette.Ore, 0.1f, 0.6f);

        foreach (var leg in mesh.At(0, 0, 0, yaw: 45).Ring(4, 2))
        {
            leg.At(0, 0, 0, pitch: -16).Box(0.4f, 5, 0.4f, palette.Warm, 0.08f);
        }

        for (var i = 0; i < storeys; i++)
        {
            // Widths go 1, 0.88, 0.76 and stay above zero for up to nine storeys. Each storey is
            // 0.3 of floor and 1.3 of wall, which makes the step of 1.6.
            var width = 1 - (i * 0.12f);
            var storey = mesh.At(0, 4.5f + (i * 1.6f), 0).Stretch(width, 1, width);
            storey.Box(2.4f, 0.3f, 2.2f, Paint.White, 0.08f);
            storey.At(0, 0.3f, 0).Box(1.9f, 1.3f, 1.7f, i % 2 == 0 ? palette.Cool : palette.Warm, 0.16f);
        }

        mesh.At(0, 4.5f + (storeys * 1.6f), 0).Beacon(Paint.Lamp);
        // Being static, this can capture neither palette nor storeys. The shaft reaches from 0.3
        // to 4.6, so its end hides in the lowest floor.
        mesh.At(0, 0.3f, 0).Attach(static () => new Part("Screw", SharedMesh.Of(DrawScrew), castsShadow: false)
        {
            new ConstantGObjectRotator { Velocity = new Vector3(0, 160, 0) },
        });
    }

    private static void DrawScrew(MeshBuilder mesh)
    {
        mesh.Cylinder(0.28f, 4.3f, Paint.DarkSteel, segments: 8);

        for (var turn = 0; turn < 5; turn++)
        {
            // The tilt makes the discs look like a thread when the shaft turns; level ones would
            // seem to stand still.
            mesh.At(0, 0.5f + (turn * 0.75f), 0, roll: 18).Cylinder(0.85f, 0.2f, Paint.Steel, rim: 0.05f, hasBase: true);
        }
    }

    /// <summary>Logs that will hold up a roof under the ground.</summary>
    private static void DrawTimber(MeshBuilder mesh, Palette palette, int storeys)
    {
        const float radius = 0.56f;
        var layers = 1 + (storeys * 2);
        var stack = mesh.At(0, 0, 0, yaw: 24);

        foreach (var stake in stack.Corners(2, 1.2f))
        {
            // As high as the underside of the topmost log.
            stake.Box(0.3f, (layers - 1) * radius * 1.7f, 0.3f, Paint.White, 0);
        }

        for (var layer = 0; layer < layers; layer++)
        {
            // 3 layers hold 3, 2, 1 logs and 5 hold 3, 2, 3, 2, 1. Since the number of layers is
            // odd, neighbours differ by one log, and each log lies in a gap below.
            var logs = Math.Min(layers - layer, 3 - (layer % 2));

            foreach (var log in stack.At(0, radius * (1 + (1.7f * layer)), -1.8f, pitch: 90).Row(logs, radius * 2.04f))
            {
                log.Lathe(
                    [(radius, 0), (radius, 3.6f), (radius * 0.8f, 3.64f), (0, 3.64f)],
                    static band => band == 0 ? Paint.DarkWood : Paint.Wood.Shade(1.35f),
                    segments: 9);
            }
        }
    }

    /// <summary>An engine for each lamp on the mast.</summary>
    private static void DrawLamps(MeshBuilder mesh, Palette palette, int lamps)
    {
        for (var i = 0; i < lamps; i++)
        {
            var engine = mesh.At(0, i * 1.3f, 0);
            engine.Box(2.2f, 1.3f, 1.6f, i % 2 == 0 ? palette.Warm : palette.Cool, 0.16f);
            engine.At(0, 0, 0.7f).Grille(1.4f, 0.9f);
            // Centred for any count: three stand at -1.1, 0 and 1.1. A head is 2.08 wide at this
            // scale, so every second mast steps back, which leaves 2.2 between those in line.
            mesh.At((i - ((lamps - 1) / 2f)) * 1.1f, 0.4f + (lamps * 0.6f), -0.4f - (i % 2 * 0.5f), scale: 1.3f).Floodlight();
        }
    }

    /// <summary>Blows fresh air into the tunnels. The higher it stands, the fresher.</summary>
    private static void DrawFan(MeshBuilder mesh, Palette palette, int storeys)
    {
        // For one storey Floors gets 0 and returns the ground itself, so the fan stands there.
        var top = mesh.Floors(storeys - 1, 3, palette.Warm);
        top.Box(3.2f, 0.5f, 2.2f, Paint.DarkSteel, 0.1f);
        var wheel = top.At(0, 2.2f, 0, pitch: 90 - 20);
        wheel.At(0, -0.8f, 0).Lathe(
            [(1.3f, 0), (1.9f, 0.3f), (1.9f, 1.5f), (1.6f, 1.5f), (1.55f, 0.8f), (0, 0.8f)],
            band => band < 2 ? palette.Cool : band == 2 ? Paint.White : Paint.Charcoal,
            segments: 16);
        wheel.At(0, 0.2f, 0).Attach(static () => new SceneObject("Draught")
        {
            new Part("Blades", SharedMesh.Of(DrawBlades), castsShadow: false)
            {
                new ConstantGObjectRotator { Velocity = new Vector3(0, 220, 0) },
            },
        });
    }

    private static void DrawBlades(MeshBuilder mesh)
    {
        foreach (var blade in mesh.Ring(4, 0.8f))
        {
            blade.At(0, 0, 0, roll: 24).Box(0.6f, 0.1f, 1.3f, Paint.White, 0);
        }

        mesh.Dome(0.4f, 0.3f, Paint.Red, 10);
    }

    private static void DrawPowder(MeshBuilder mesh, Palette palette, int layers)
    {
        const float height = 1.85f;

        for (var i = 0; i < layers; i++)
        {
            // Three barrels are 120 degrees apart, so turning each layer by 60 sets them over the
            // gaps below.
            foreach (var barrel in mesh.At(0, i * height, 0, yaw: i * 60).Ring(3, 0.95f))
            {
                barrel.At(0, 0, 0, scale: 1.5f).Barrel(i % 2 == 0 ? Paint.Red : Paint.White);
            }
        }

        mesh.At(0, layers * height, 0, scale: 1.5f).Barrel(Paint.Red);
    }
}

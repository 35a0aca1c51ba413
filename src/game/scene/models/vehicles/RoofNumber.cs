using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Tells the vehicles of a fleet apart, as the window with their upgrades counts them. However they drive, the player can read it.
/// </summary>
internal sealed class RoofNumber : Part
{
    /// <summary>Higher than it is wide: the player looks at it aslant.</summary>
    private static readonly Vector2 Dot = new(0.22f, 0.29f);

    private static readonly string[][] Digits =
    [
        [" # ", "## ", " # ", " # ", "###"],
        ["## ", "  #", " # ", "#  ", "###"],
        ["## ", "  #", "## ", "  #", "## "],
        ["# #", "# #", "###", "  #", "  #"],
        ["###", "#  ", "## ", "  #", "## "],
    ];

    private RoofNumber(int index, Matrix4x4 roof)
        : base("Number", SharedMesh.Of(Draw, index), roof.Translation, castsShadow: false)
    {
        Scale = new Vector3(new Vector3(roof.M11, roof.M12, roof.M13).Length());
        Add(new Upright());
    }

    /// <summary>Stands where a hat would sit. Under a hat there is no room for it.</summary>
    /// <param name="vehicle">Its model.</param>
    /// <param name="index">Its place in the fleet, from 0.</param>
    public static void PutOn(SceneObject vehicle, int index)
    {
        foreach (var model in vehicle.GetAllBelow<Model>().ToList())
        {
            if (index < Digits.Length && model.Mesh!.Hooks.FirstOrDefault(static hook => hook.Kind == Hooks.Head) is { } roof)
            {
                model.SceneObject.Add(new RoofNumber(index, roof.Place));
            }
        }
    }

    private static void Draw(MeshBuilder mesh, int index)
    {
        foreach (var (y, row) in Digits[index].Index())
        {
            foreach (var (x, dot) in row.Index())
            {
                if (dot == '#')
                {
                    mesh.At((x - 1) * Dot.X, 0, (y - 2) * Dot.Y).Box(Dot.X, 0.05f, Dot.Y, Paint.Charcoal, 0);
                }
            }
        }
    }

    private sealed class Upright : Component, ILateUpdate
    {
        public void LateUpdate()
        {
            var ahead = SceneObject.Parent!.WorldForward;
            SceneObject.Yaw = -float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z));
        }
    }
}

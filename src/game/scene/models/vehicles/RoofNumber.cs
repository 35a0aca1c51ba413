using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Tells the vehicles of a fleet apart, as the window with their upgrades counts them. However they drive, the player can read it.
/// </summary>
internal sealed class RoofNumber : Part
{
    private const float Thickness = 0.24f;

    /// <summary>The way of a brush. Higher than they are wide, since the player looks at them aslant.</summary>
    private static readonly Vector2[][] Digits =
    [
        [new(-0.24f, -0.34f), new(0.06f, -0.6f), new(0.06f, 0.62f)],
        [new(-0.28f, -0.42f), new(-0.02f, -0.6f), new(0.24f, -0.44f), new(0.22f, -0.14f), new(-0.28f, 0.6f), new(0.32f, 0.6f)],
        [
            new(-0.28f, -0.5f), new(0, -0.62f), new(0.24f, -0.44f), new(0.2f, -0.16f), new(-0.06f, -0.04f),
            new(0.24f, 0.12f), new(0.26f, 0.42f), new(0, 0.62f), new(-0.3f, 0.5f),
        ],
        [new(0.14f, 0.62f), new(0.14f, -0.6f), new(-0.32f, 0.22f), new(0.36f, 0.22f)],
        [
            new(0.28f, -0.6f), new(-0.24f, -0.6f), new(-0.24f, -0.1f), new(0.08f, -0.14f), new(0.28f, 0.1f),
            new(0.24f, 0.44f), new(0, 0.62f), new(-0.3f, 0.5f),
        ],
    ];

    private RoofNumber(int index, Model roof, Extra? nextRoof)
        : base("Number", SharedMesh.Of(Draw, index), castsShadow: false) => Add(new Upright(roof, nextRoof));

    /// <summary>Stands where a hat would sit. Under a hat there is no room for it.</summary>
    /// <param name="vehicle">Its model.</param>
    /// <param name="index">Its place in the fleet, from 0.</param>
    public static void PutOn(SceneObject vehicle, int index)
    {
        if (index >= Digits.Length)
        {
            return;
        }

        var roofs = vehicle.GetAllBelow<Model>().FindAll(static model => FindRoof(model.Mesh!) != null);
        var bought = roofs.Select(static roof => roof.SceneObject).OfType<Extra>().FirstOrDefault();

        foreach (var roof in roofs)
        {
            roof.SceneObject.Add(new RoofNumber(index, roof, roof.SceneObject == bought ? null : bought));
        }
    }

    private static Hook? FindRoof(Mesh mesh) => mesh.Hooks.FirstOrDefault(static hook => hook.Kind == Hooks.Head);

    private static void Draw(MeshBuilder mesh, int index)
    {
        foreach (var (from, to) in Digits[index].Zip(Digits[index].Skip(1)))
        {
            var (middle, way) = ((from + to) / 2, to - from);
            mesh.At(middle.X, 0, middle.Y, yaw: way.Yaw())
                .Box(Thickness, 0.05f, way.Length() + (Thickness * 0.7f), Paint.Charcoal, 0);
        }
    }

    /// <summary>Stays on top of a roof that gets higher, until another roof brings the number that is read from then on.</summary>
    private sealed class Upright(Model roof, Extra? nextRoof) : Component, ILateUpdate
    {
        private Mesh? known;

        public void LateUpdate()
        {
            SceneObject.Yaw = -SceneObject.Parent!.WorldForward.Yaw();

            if (nextRoof is { Active: true })
            {
                SceneObject.Scale = Vector3.Zero;
                known = null;
            }
            else if (known != roof.Mesh && FindRoof(known = roof.Mesh!) is { Place: var place })
            {
                SceneObject.Position = place.Translation;
                SceneObject.Scale = new Vector3(new Vector3(place.M11, place.M12, place.M13).Length());
            }
        }
    }
}

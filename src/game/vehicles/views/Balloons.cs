using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Carry a new vehicle until there is room for it on its road, and then fly away.</summary>
internal sealed class Balloons() : Part("Balloons", SharedMesh.Of(Draw), Roof, castsShadow: false)
{
    /// <summary>From the wheels of what hangs on them to the highest one.</summary>
    public const float Height = 20;

    private const float WayUp = 26;
    private const double SecondsUp = 1.5;

    private static readonly Vector3 Roof = new(0, 2.4f, 0);

    /// <summary>They leave what they carried.</summary>
    /// <param name="sky">Where they belong from then on.</param>
    public void FlyAway(SceneObject? sky)
    {
        MoveTo(sky, keepPlace: true);
        this.AnimatePosition(Position + new Vector3(0, WayUp, 0)).Over(SecondsUp).With(Ease.InQuad);
        this.AnimateScale(0).After(SecondsUp / 2).Over(SecondsUp / 2).Then(Destroy);
    }

    private static void Draw(MeshBuilder mesh)
    {
        Draw(mesh, new Vector3(-1.6f, 6.6f, 0.3f), Paint.Red);
        Draw(mesh, new Vector3(1.5f, 6.9f, 0.4f), Paint.Sky);
        Draw(mesh, new Vector3(-0.1f, 8.1f, -0.4f), Paint.Helmet);
    }

    private static void Draw(MeshBuilder mesh, Vector3 place, Ink ink)
    {
        mesh.Tube([Vector3.Zero, place], 0.07f, Paint.White, 5);
        mesh.At(place, scale: 0.85f).Lathe([(0, 0), (0.3f, 0.05f), (1.1f, 1), (1.45f, 2), (1.3f, 2.9f), (0.75f, 3.5f), (0, 3.7f)], ink, 12, 80);
    }
}

using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Carry a new vehicle over its place on the road, set it down there, and fly away.</summary>
internal sealed class Balloons : Part
{
    /// <summary>From the wheels, or the basket, of what hangs on them to the top of the highest one.</summary>
    public const float Height = 24;

    public const double SecondsToSink = 0.5;

    /// <summary>So far to each side, in degrees.</summary>
    private const float Sway = 7;

    private const double SecondsToSway = 0.8;
    private const float WayUp = 26;
    private const double SecondsUp = 1.5;

    /// <summary>Towards the player's eye, so that he sees the vehicle over its own place, and not over that of another.</summary>
    private static readonly Vector3 Hanging = new(0, 9, 7);

    private static readonly Vector3 Roof = new(0, 2.4f, 0);

    /// <param name="carriage">All that is seen of the vehicle. That itself stays on the road.</param>
    public Balloons(Carriage carriage)
        : base("Balloons", SharedMesh.Of(Draw), castsShadow: false)
    {
        var vehicle = carriage.Parent!;
        vehicle.Add(this);
        Position = Vector3.Transform(Hanging, Quaternion.Inverse(vehicle.Rotation)) / vehicle.Scale;
        carriage.MoveTo(this);
        this.AnimateRoll(Sway).From(-Sway).Over(SecondsToSway).With(Ease.InOutQuad).BackAndForth();
    }

    /// <param name="carriage">What they carry.</param>
    /// <param name="landed">What happens as soon as it stands on the road.</param>
    public void SetDown(Carriage carriage, Action landed)
    {
        this.AnimateRoll(0).Over(SecondsToSink);
        this.AnimatePosition(Vector3.Zero).Over(SecondsToSink).With(Ease.InOutQuad).Then(() =>
        {
            carriage.MoveTo(Parent);
            FlyAway();
            landed();
        });
    }

    private void FlyAway()
    {
        MoveTo(Parent!.Parent, keepPlace: true);
        this.AnimatePosition(Position + new Vector3(0, WayUp, 0)).Over(SecondsUp).With(Ease.InQuad);
        this.AnimateScale(0).After(SecondsUp / 2).Over(SecondsUp / 2).Then(Destroy);
    }

    private static void Draw(MeshBuilder mesh)
    {
        Draw(mesh, new Vector3(-1.6f, 6.6f, 0.3f), Paint.Red);
        Draw(mesh, new Vector3(1.5f, 6.9f, 0.4f), Paint.Sky);
        Draw(mesh, new Vector3(-0.1f, 8.1f, -0.4f), Paint.Helmet);
    }

    private static void Draw(MeshBuilder mesh, Vector3 way, Ink ink)
    {
        mesh.Tube([Roof, Roof + way], 0.07f, Paint.White, 5);
        mesh.At(Roof + way, scale: 0.85f).Lathe([(0, 0), (0.3f, 0.05f), (1.1f, 1), (1.45f, 2), (1.3f, 2.9f), (0.75f, 3.5f), (0, 3.7f)], ink, 12, 80);
    }
}

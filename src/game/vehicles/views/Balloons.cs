using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Carry a new vehicle over its place on the road, set it down there, and fly away. The dearer it is, the more they are.</summary>
internal sealed class Balloons : Part
{
    public const double SecondsToSink = 0.5;

    /// <summary>So far to each side, in degrees.</summary>
    private const float Sway = 7;

    private const double SecondsToSway = 0.8;
    private const float WayUp = 26;
    private const double SecondsUp = 1.5;

    /// <summary>Towards the player's eye, so that he sees the vehicle over its own place, and not over that of another.</summary>
    private static readonly Vector3 Hanging = new(0, 9, 7);

    private static readonly Vector3 Roof = new(0, 2.4f, 0);

    /// <summary>Where each hangs over the roof.</summary>
    private static readonly (Vector3 Way, Ink Ink)[] Bunch =
    [
        (new(-1.6f, 6.6f, 0.3f), Paint.Red),
        (new(1.5f, 6.9f, 0.4f), Paint.Sky),
        (new(-0.1f, 8.1f, -0.4f), Paint.Helmet),
        (new(-3.2f, 8.4f, -0.2f), 0x63BF4E),
        (new(3.2f, 8.7f, -0.1f), 0xA65BE0),
        (new(-1.9f, 10.2f, -0.7f), Paint.Sky),
        (new(1.8f, 10.5f, -0.6f), Paint.Red),
        (new(0, 12, -1), Paint.Helmet),
    ];

    /// <summary>So many carry the first, second and third vehicle of a fleet, and so on, and so high is the whole.</summary>
    private static readonly (int Count, float Height)[] Sizes = [(3, 24), (3, 24), (5, 24), (8, 27)];

    /// <param name="carriage">All that is seen of the vehicle. That itself stays on the road.</param>
    public Balloons(Carriage carriage)
        : base("Balloons", SharedMesh.Of(Draw, SizeFor(carriage.Index).Count), castsShadow: false)
    {
        var vehicle = carriage.Parent!;
        vehicle.Add(this);
        Position = Vector3.Transform(Hanging, Quaternion.Inverse(vehicle.Rotation)) / vehicle.Scale;
        carriage.MoveTo(this);
        this.AnimateRoll(Sway).From(-Sway).Over(SecondsToSway).With(Ease.InOutQuad).BackAndForth();
    }

    /// <summary>From the wheels, or the basket, of what hangs on them to the top of the highest one.</summary>
    /// <param name="index">The place of the vehicle in its fleet, from 0.</param>
    public static float HeightFor(int index) => SizeFor(index).Height;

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

    private static (int Count, float Height) SizeFor(int index) => Sizes[Math.Min(index, Sizes.Length - 1)];

    private void FlyAway()
    {
        MoveTo(Parent!.Parent, keepPlace: true);
        this.AnimatePosition(Position + new Vector3(0, WayUp, 0)).Over(SecondsUp).With(Ease.InQuad);
        this.AnimateScale(0).After(SecondsUp / 2).Over(SecondsUp / 2).Then(Destroy);
    }

    private static void Draw(MeshBuilder mesh, int count)
    {
        foreach (var (way, ink) in Bunch.Take(count))
        {
            mesh.Tube([Roof, Roof + way], 0.07f, Paint.White, 5);
            mesh.At(Roof + way, scale: 0.85f).Lathe([(0, 0), (0.3f, 0.05f), (1.1f, 1), (1.45f, 2), (1.3f, 2.9f), (0.75f, 3.5f), (0, 3.7f)], ink, 12, 80);
        }
    }
}

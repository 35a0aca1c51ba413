using Engine.Picture;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Light before a vehicle and flames behind it, for all to see that it is better than usual.</summary>
internal sealed class Turbo : SceneObject
{
    private const float HalfWidth = 0.75f;

    /// <summary>How large flames are when they are blown, and how long they last then.</summary>
    private const float FirstFlames = 1.7f;

    private const double SecondsOfFlames = 3;

    private const double FlickerSeconds = 0.07;
    private const float ShortestFlame = 0.7f;
    private const int Sides = 12;

    /// <summary>No edge of them is sharp.</summary>
    private const float Round = 90;

    private static readonly Ink[] Flame =
    [
        .. new[] { 0xFFF3C0, 0xFFEBA0, 0xFFDD78, 0xFFCB52, 0xFFB434, 0xFF9A24, 0xFF801C }
            .Select(static colour => new Ink(colour, Surface.Glow, 1)),
    ];

    // Both begin deep in the body, whatever its length, and also while they are larger than it.
    private static readonly Vector3 Front = new(0, 1.1f, 1.1f);
    private static readonly Vector3 Rear = new(0, 1, -1.1f);

    /// <param name="hasLights">Large flames need none: lamps of their size would hide the vehicle.</param>
    public Turbo(bool hasLights)
        : base("Turbo")
    {
        var flames = new Part("Flames", SharedMesh.Of(DrawFlames), Rear, castsShadow: false);

        if (hasLights)
        {
            Add(new Part("Lights", SharedMesh.Of(DrawLights), Front, castsShadow: false));
        }

        Add(flames);
        flames.AnimateScale(new Vector3(1, 1, ShortestFlame)).Over(FlickerSeconds).BackAndForth();
    }

    /// <summary>Flames shoot out, and are gone when they have burnt down.</summary>
    public void Blow() => this.AnimateScale(0).From(new Vector3(FirstFlames)).Over(SecondsOfFlames).With(Ease.InCubic).Then(Destroy);

    /// <summary>In full sun a beam would be a hard wedge. Two lamps gleam instead.</summary>
    private static void DrawLights(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(HalfWidth, 0, 0, pitch: 90).Lathe(
                [(0.3f, 0), (0.36f, 1), (0.42f, 1.4f), (0.36f, 1.7f), (0.2f, 1.88f), (0, 1.95f)], Paint.Lamp, Sides, Round);
        }
    }

    /// <summary>A white heart that reddens towards a tip as thin as a flame's.</summary>
    private static void DrawFlames(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(HalfWidth, 0, 0, pitch: -90).Lathe(
                [(0.3f, 0), (0.42f, 1.2f), (0.52f, 1.8f), (0.48f, 2.25f), (0.36f, 2.7f), (0.22f, 3.15f), (0.1f, 3.6f), (0, 4)],
                static band => Flame[band],
                Sides,
                Round);
        }
    }
}

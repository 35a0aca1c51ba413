using System.Numerics;
using Engine;
using Engine.Scene;

namespace Wicker.Toolbox;

// For copies that should not look alike.

/// <summary>Turns its object by chance about the chosen axes, once.</summary>
public class RotateRandomlyOnStart : Component
{
    public bool AxeX { get; init; }

    public bool AxeY { get; init; } = true;

    public bool AxeZ { get; init; }

    protected override void Wake()
    {
        Turn();
        Destroy();
    }

    protected void Turn() => SceneObject.Rotation *= Quaternion.CreateFromYawPitchRoll(Angle(AxeY), Angle(AxeX), Angle(AxeZ));

    private static float Angle(bool turns) => turns ? float.DegreesToRadians(Host.Current.Random.Next(360)) : 0;
}

/// <summary>Turns its object by chance each time that it appears.</summary>
public sealed class RandomRotator : RotateRandomlyOnStart
{
    protected override void Wake()
    {
    }

    protected override void SwitchedOn() => Turn();
}

/// <summary>Gives its object a size by chance between two others, once.</summary>
public sealed class ScaleRandomlyOnAwake : Component
{
    public Vector3 Min { get; init; } = Vector3.One;

    public Vector3 Max { get; init; } = Vector3.One;

    protected override void Wake()
    {
        var random = Host.Current.Random;
        var share = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle());
        SceneObject.Scale = Min + (share * (Max - Min));
        Destroy();
    }
}

/// <summary>Leaves out one object in a hundred.</summary>
public sealed class RandomObjectDestruction : Component
{
    protected override void Wake() => SceneObject.Active = Host.Current.Random.Next(100) > 0;
}

/// <summary>Shows one of several objects, another one each time that it appears.</summary>
public sealed class ObjectsRandomizer : Component
{
    public required IReadOnlyList<SceneObject> Objects { get; init; }

    protected override void Wake() => Show(null);

    protected override void SwitchedOn() => Show(Objects[Host.Current.Random.Next(Objects.Count)]);

    protected override void SwitchedOff() => Show(null);

    private void Show(SceneObject? chosen)
    {
        foreach (var candidate in Objects)
        {
            candidate.Active = candidate == chosen;
        }
    }
}

using Engine.Assets;

namespace Shaftwell.Attic;

/// <summary>Scatters copies that are objects of their own: to compare with <see cref="GPUInstancing"/>.</summary>
public sealed class RegularInstancing : Component
{
    public required Template Template { get; init; }

    public float Radius { get; init; } = 5;

    public int Count { get; init; } = 10;

    protected override void Start()
    {
        var random = Host.Current.Random;
        var crowd = new SceneObject("Regular Instances");

        for (var i = 0; i < Count; i++)
        {
            var copy = Template.Create();
            copy.Position = Scattering.Place(random, Radius);
            copy.Yaw = random.Next(360);
            copy.Scale = new Vector3(float.Lerp(0.5f, 1, random.NextSingle()));
            crowd.Add(copy);
        }

        SceneObject.Add(crowd);
    }
}

internal static class Scattering
{
    /// <summary>Somewhere in a disc on the ground, everywhere with the same chance.</summary>
    public static Vector3 Place(Random random, float radius)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(cos, 0, sin) * (radius * MathF.Sqrt(random.NextSingle()));
    }
}

using System.Numerics;

namespace Engine.Motion;

/// <summary>How values of each type are mixed. A share beyond 0 and 1 goes on in the same direction.</summary>
internal static class Mixing
{
    public static Func<T, T, float, T> Of<T>()
    {
        Delegate mix = default(T) switch
        {
            float => (Func<float, float, float, float>)float.Lerp,
            double => (Func<double, double, float, double>)((from, to, share) => double.Lerp(from, to, share)),
            Vector2 => (Func<Vector2, Vector2, float, Vector2>)Vector2.Lerp,
            Vector3 => (Func<Vector3, Vector3, float, Vector3>)Vector3.Lerp,
            Colour => (Func<Colour, Colour, float, Colour>)Colour.Mix,
            _ => throw new NotSupportedException($"Values of type {typeof(T).Name} cannot be animated."),
        };
        return (Func<T, T, float, T>)mix;
    }
}

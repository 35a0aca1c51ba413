namespace Wicker.Toolbox;

public static class MathMy
{
    /// <summary>Unlike the runtime's own, it allows a largest value below the smallest one: the largest wins.</summary>
    public static T Clamp<T>(T value, T min, T max)
        where T : IComparable<T>
    {
        if (value.CompareTo(min) < 0)
        {
            return min;
        }

        return value.CompareTo(max) <= 0 ? value : max;
    }
}

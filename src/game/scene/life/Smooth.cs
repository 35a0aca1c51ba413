namespace Shaftwell.Scene;

internal static class Smooth
{
    /// <summary>Goes softly from 0 to 1 while a value goes from one number to another.</summary>
    public static float Between(float value, float from, float to)
    {
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - (2 * share));
    }

    /// <summary>Comes closer to a goal by at most a step.</summary>
    public static float Towards(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}

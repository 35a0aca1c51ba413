namespace Wicker.Toolbox;

public static class NumericVariablesExtensions
{
    /// <summary>Carries a value from one range over to another, also beyond their ends.</summary>
    public static double Remap(this double value, double from1, double to1, double from2, double to2) =>
        (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    /// <inheritdoc cref="Remap(double, double, double, double, double)"/>
    public static int Remap(this int value, float from1, float to1, float from2, float to2) =>
        (int)((value - from1) / (to1 - from1) * (to2 - from2) + from2);
}

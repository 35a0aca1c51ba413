namespace Balance.Tuning;

public static class Rounding
{
    /// <summary>Keeps the first digits only, so that prices look as if somebody had thought of them.</summary>
    public static double Nice(double value, int digits = 2)
    {
        if (value == 0)
        {
            return 0;
        }

        var unit = Math.Pow(10, Math.Floor(Math.Log10(value)) - digits + 1);
        var nice = Math.Round(value / unit) * unit;
        return unit < 1 ? Math.Round(nice, 8) : nice;
    }
}

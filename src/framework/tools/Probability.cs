using Engine;

namespace Wicker.Tools;

public static class Probability
{
    /// <summary>Throws dice: 0 never wins, 100 always. Only whole percent count.</summary>
    public static bool Percent(double value)
    {
        var percent = (int)value;
        return percent != 0 && percent >= Host.Current.Random.Next(101);
    }
}

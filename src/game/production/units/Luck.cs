using Engine;

namespace Shaftwell.Production;

public static class Luck
{
    /// <summary>Rolls once for a chance in percent. Less than one percent is none.</summary>
    public static bool Comes(double percent) => (int)percent is > 0 and var chance && Host.Current.Random.Next(101) <= chance;
}

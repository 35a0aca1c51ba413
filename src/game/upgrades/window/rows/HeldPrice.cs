using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>How fast a held price sells. It begins so calmly that the player can stop at any level.</summary>
internal static class HeldPrice
{
    /// <summary>What brings nothing yet stays as calm as it begins.</summary>
    public static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>What brings coins sells ever faster.</summary>
    public static readonly SWUIButtonHoldRepetitiveConfigs Eager = Calm with { DelayMaxSec = 0.065 };

    /// <summary>
    /// Nobody wants to think about the levels of which he could buy dozens, and after a night there are a thousand of them.
    /// </summary>
    public static readonly SWUIButtonHoldRepetitiveConfigs Quick = Eager with
    {
        DelayMinSec = 0.1, DelayMaxSec = 0.02, SpeedUpDurationSec = 1.5,
    };

    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    public static bool IsSmallChange(double price, double coins) => price * SmallChange <= coins;
}

namespace Shaftwell.Boosters;

/// <summary>What the value of a booster means.</summary>
public enum BoosterApplyMethods
{
    None = 0,

    /// <summary>4 makes four times as much.</summary>
    Multiply = 1,

    /// <summary>4 makes a quarter.</summary>
    Divide = 2,

    /// <summary>25 makes a quarter more, -20 a fifth less.</summary>
    Percent = 3,
}

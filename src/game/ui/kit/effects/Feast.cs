using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>How much joy something deserves that the player has bought or won.</summary>
public enum Feast
{
    Small,
    Large,
    Huge,

    /// <summary>The purchase of the day. Only a sum of income becomes one.</summary>
    Triumph,
}

/// <summary>What all that answers a purchase makes of it.</summary>
public static class Feasts
{
    /// <summary>How many times as much dust, stars and the like as a small one.</summary>
    public static float Times(this Feast feast) => feast switch { Feast.Small => 1, Feast.Large => 1.8f, Feast.Huge => 3, _ => 4 };

    /// <summary>How much farther a leap goes.</summary>
    public static float Force(this Feast feast) => MathF.Sqrt(feast.Times());

    /// <summary>What one hears of it.</summary>
    /// <param name="feast">A small one has a sound of its own.</param>
    /// <param name="small">That.</param>
    public static SoundProfile SoundOr(this Feast feast, SoundProfile small) => feast switch
    {
        Feast.Small => small,
        Feast.Large => Sounds.Claim,
        Feast.Huge => Sounds.CoinRain,
        _ => Sounds.Triumph,
    };
}

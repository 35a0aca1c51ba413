namespace Shaftwell.Ui;

/// <summary>How much joy something deserves that the player has bought or won.</summary>
public enum Feast
{
    Small,
    Large,
    Huge,
}

/// <summary>What all that answers a purchase makes of it.</summary>
public static class Feasts
{
    /// <summary>How many times as much dust, stars and the like as a small one.</summary>
    public static float Times(this Feast feast) => feast switch { Feast.Small => 1, Feast.Large => 1.8f, _ => 3 };

    /// <summary>How much farther a leap goes.</summary>
    public static float Force(this Feast feast) => MathF.Sqrt(feast.Times());
}

namespace Shaftwell.Boosters;

/// <summary>When a booster ends.</summary>
public enum BoosterTypes
{
    None = 0,

    /// <summary>After some seconds.</summary>
    Active = 1,

    /// <summary>Never by itself.</summary>
    Passive = 2,

    /// <summary>When it has been used so many times.</summary>
    Consumable = 3,
}

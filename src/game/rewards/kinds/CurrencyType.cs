namespace Shaftwell.Rewards;

public enum CurrencyType
{
    /// <summary>Coins.</summary>
    Soft = 0,

    /// <summary>Gems.</summary>
    Hard = 1,

    /// <summary>Tokens, which a rank-up pays.</summary>
    Prestige = 2,
}

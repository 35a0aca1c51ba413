namespace Shaftwell.Rewards;

/// <summary>Where a grant came from or what a payment was for, as the event log names it.</summary>
public enum RewardCategory
{
    None = 0,
    IAP = 1,
    Mission = 2,
    Rankup = 3,
    Gacha = 4,
    TrueMiner = 5,
    booster = 6,
    dailyBonus = 7,
    shop = 8,
    freeTimer = 9,
    ingame = 10,
    PrestigeCurrency = 11,
    RV = 12,
}

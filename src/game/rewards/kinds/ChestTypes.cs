namespace Shaftwell.Rewards;

public enum ChestTypes
{
    Free = 0,
    Rare = 1,
    Epic = 2,
    Prestige = 3,
    Custom = 4,
    None = 5,
}

namespace Shaftwell.Production;

/// <summary>Which number of a model a booster changes.</summary>
public enum BoosterTargets
{
    None = 0,
    Value = 1,
    Price = 2,
}

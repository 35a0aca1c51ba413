namespace Shaftwell.Production;

/// <summary>The formulas by which prices and abilities grow from level to level.</summary>
public static class BalanceFormulas
{
    public enum Type
    {
        PrevLvlPlusStep = 0,
        ProgressionExhibitor = 1,
        IncrementalPercentFromPrevLvl = 2,
        DecrementalPercentFromPrevLvl = 3,
        PrevLvlValuePlusPercentFromBaseValue = 4,
        PrevLvlValueMinusPercentFromBaseValue = 5,
        PrevLvlMultiplyByStep = 6,
        PrevLvlMinusStep = 7,
        BaseValuePlusStepMultByLvlMinusOne = 8,
        BaseValueMinusStepMultByLvlMinusOne = 9,
    }

    /// <summary>The value at a level. Level 0 has none, and up to the base level it is the base value.</summary>
    public static double Run(Type formulaType, int targetLevel, double baseValue, int baseLevel, double stepValue)
    {
        if (targetLevel == 0)
        {
            return 0;
        }

        if (baseLevel >= targetLevel)
        {
            return baseValue;
        }

        // Half of the formulas count their steps from level 1, whatever the base level is.
        var stepsFromFirst = targetLevel - 1;
        var steps = targetLevel - baseLevel;

        return formulaType switch
        {
            Type.PrevLvlPlusStep or Type.BaseValuePlusStepMultByLvlMinusOne =>
                baseValue + stepValue * stepsFromFirst,
            Type.PrevLvlMinusStep or Type.BaseValueMinusStepMultByLvlMinusOne =>
                baseValue - stepValue * stepsFromFirst,
            Type.ProgressionExhibitor => baseValue * Math.Pow(stepValue, stepsFromFirst),
            Type.IncrementalPercentFromPrevLvl => Multiply(baseValue, stepValue / 100 + 1, steps),
            Type.DecrementalPercentFromPrevLvl => Multiply(baseValue, -(stepValue / 100) + 1, steps),
            Type.PrevLvlMultiplyByStep => Multiply(baseValue, stepValue, steps),
            Type.PrevLvlValuePlusPercentFromBaseValue => Add(baseValue, baseValue * (stepValue / 100), steps),
            Type.PrevLvlValueMinusPercentFromBaseValue => Add(baseValue, -baseValue * (stepValue / 100), steps),
            _ => throw new ArgumentOutOfRangeException(nameof(formulaType), formulaType, "No such formula"),
        };
    }

    // Step by step, not by one power or product: the last digits of a price depend on it.
    private static double Multiply(double value, double factor, int times)
    {
        for (var i = 0; i < times; i++)
        {
            value *= factor;
        }

        return value;
    }

    private static double Add(double value, double amount, int times)
    {
        for (var i = 0; i < times; i++)
        {
            value += amount;
        }

        return value;
    }
}

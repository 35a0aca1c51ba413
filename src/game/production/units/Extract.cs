using System.Text.Json;
using Formula = Shaftwell.Production.BalanceFormulas.Type;

namespace Shaftwell.Production;

/// <summary>Reads the value of a growth rule at a level.</summary>
public static class Extract
{
    public static double Get(GrowConfig config, int level) =>
        config.Method == GrowMethod.Raw
            ? GetRaw(config, level)
            : BalanceFormulas.Run(FormulaOf(config.Method), level, config.Init, 1, config.Step);

    private static double GetRaw(GrowConfig config, int level)
    {
        if (config.Raw is { } raw && level < raw.Count)
        {
            return raw[level];
        }

        Journal.Warning("Incorrect configuration " + JsonSerializer.Serialize(config));
        return 0;
    }

    private static Formula FormulaOf(GrowMethod method) => method switch
    {
        GrowMethod.Plus => Formula.PrevLvlPlusStep,
        GrowMethod.Minus => Formula.PrevLvlMinusStep,
        GrowMethod.Exponent => Formula.ProgressionExhibitor,
        GrowMethod.PercentPlus => Formula.PrevLvlValuePlusPercentFromBaseValue,
        GrowMethod.PercentMinus => Formula.PrevLvlValueMinusPercentFromBaseValue,
        GrowMethod.BasePlusExponent => Formula.BaseValuePlusStepMultByLvlMinusOne,
        GrowMethod.BaseMinusExponent => Formula.BaseValueMinusStepMultByLvlMinusOne,
        _ => throw new ArgumentOutOfRangeException(nameof(method), method, "No such growth"),
    };
}

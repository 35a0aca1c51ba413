using System.Diagnostics.CodeAnalysis;

namespace Shaftwell.Production;

public static class Boostable
{
    /// <summary>Gets the factor for one of a model's numbers, or says in the log that it has no such number.</summary>
    public static bool TryGetBoostModifierProvider(
        this IBoostable model,
        BoosterTargets boosterTarget,
        [NotNullWhen(true)] out BoostModifierProvider? boostProvider)
    {
        boostProvider = model.GetBoost(boosterTarget);

        if (boostProvider == null)
        {
            Journal.Error($"Unsupported booster target: {boosterTarget}");
        }

        return boostProvider != null;
    }
}

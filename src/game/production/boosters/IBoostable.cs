using System.Diagnostics.CodeAnalysis;

namespace Shaftwell.Production;

/// <summary>A model whose numbers boosters can change.</summary>
public interface IBoostable
{
    bool TryGetBoostModifierProvider(
        BoosterTargets boosterTarget,
        [NotNullWhen(true)] out BoostModifierProvider? boostProvider);
}

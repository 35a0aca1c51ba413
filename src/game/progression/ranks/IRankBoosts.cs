using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>Knows what ranks make better for good.</summary>
public interface IRankBoosts
{
    /// <summary>By how much a unit will do more at a rank than now.</summary>
    float FactorOf(UnitModel unit, int rank);
}

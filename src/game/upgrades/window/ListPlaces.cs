using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>How far the player has moved the list of each building, as long as his rank lasts: after it all lists are short again.</summary>
public sealed class ListPlaces : Dictionary<UpgradeGroups, float>
{
    public ListPlaces(PrestigeSwitchedSignal nextRank) => nextRank.Add(Clear);
}

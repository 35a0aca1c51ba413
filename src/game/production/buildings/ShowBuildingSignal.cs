using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>
/// Leads the player to a building: the camera flies there, and its tier window opens. If he comes for something that it sells, he finds that.
/// </summary>
public sealed class ShowBuildingSignal : Signal<UpgradeGroups, UnitModel?>
{
    public void Dispatch(UpgradeGroups building) => Dispatch(building, null);
}

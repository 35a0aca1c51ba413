namespace Shaftwell.Production;

/// <summary>Where buildings learn that something of them holds up the line.</summary>
public interface IStatisticAlertServiceTools
{
    /// <summary>The building needs an upgrade. It is raised again as long as that is so.</summary>
    Event<UpgradeGroups> Alert { get; }

    /// <summary>A purchase answered an alert of the building; another one may be left.</summary>
    Event<UpgradeGroups> AlertDisappear { get; }

    bool CheckFillAlert(UpgradeGroups group);
}

using Shaftwell.Core;

namespace Shaftwell.Production;

public sealed class LoadStaffUpgradeCostConfig(ManagersUpgradeService service)
    : LoadDocumentCommand<ManagersUpgradeCostConfig>("managers_upgrade_cost")
{
    protected override void Take(ManagersUpgradeCostConfig document) => service.Config = document;
}

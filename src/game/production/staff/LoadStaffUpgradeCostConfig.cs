using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Production;

public sealed class LoadStaffUpgradeCostConfig()
    : LoadDocumentCommand<ManagersUpgradeCostConfig>("managers_upgrade_cost")
{
    [Inject]
    public ManagersUpgradeService Service { get; set; } = null!;

    protected override void Take(ManagersUpgradeCostConfig document) => Service.Config = document;
}

using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitUpgradesSaleRvBonusCommand()
    : LoadDocumentCommand<UpgradesSaleRvBonusConfig>("upgrades_sale_rv_bonus")
{
    [Inject]
    public UpgradesSaleRvBonusService Service { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public SaveUpgradesSaleRvBonusSignal SaveSignal { get; set; } = null!;

    protected override void Take(UpgradesSaleRvBonusConfig document)
    {
        if (!document.Enabled)
        {
            return;
        }

        if (document.DiscountsPercent.Count == 0)
        {
            Journal.Error(
                "~ UpgradesSaleRvBonus: failed start booster, because discountsPercent is null or empty.");
            return;
        }

        Saves.Keep(
            UpgradesSaleRvBonusService.SaveFileName + ".data", Service.ExtractSaveData, Service.RestoreFromSaves)
            .When(SaveSignal);
        Service.InitializeBoosters(document);
        Service.FinalInitialization(document.Gate);
    }
}

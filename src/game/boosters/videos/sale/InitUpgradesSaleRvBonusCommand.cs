using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitUpgradesSaleRvBonusCommand(
    UpgradesSaleRvBonusService service, SaveService saves, SaveUpgradesSaleRvBonusSignal saveSignal)
    : LoadDocumentCommand<UpgradesSaleRvBonusConfig>("upgrades_sale_rv_bonus")
{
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

        saves.Keep(
            UpgradesSaleRvBonusService.SaveFileName + ".data", service.ExtractSaveData, service.RestoreFromSaves)
            .When(saveSignal);
        service.InitializeBoosters(document);
        service.FinalInitialization();
    }
}

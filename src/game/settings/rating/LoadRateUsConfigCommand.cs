using Shaftwell.Core;

namespace Shaftwell.Settings;

public sealed class LoadRateUsConfigCommand(RateUsService rateUsService, SaveService saves)
    : LoadDocumentCommand<RateUsConfig>("rate_us")
{
    public override void Execute()
    {
        saves.Keep("RateUsService.data", rateUsService.GetSaves, rateUsService.ApplySaves).When(rateUsService.SaveAction);
        base.Execute();
    }

    protected override void Take(RateUsConfig document)
    {
        // Without a time or a trigger nobody could ever be asked.
        if (document is { TimeConditions.Length: > 0, Triggers.Length: > 0 })
        {
            rateUsService.SetConfig(document);
        }
    }
}

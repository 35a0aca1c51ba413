using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Settings;

public sealed class LoadRateUsConfigCommand() : LoadDocumentCommand<RateUsConfig>("rate_us")
{
    [Inject]
    public RateUsService RateUsService { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("RateUsService.data", RateUsService.GetSaves, RateUsService.ApplySaves).When(RateUsService.SaveAction);
        base.Execute();
    }

    protected override void Take(RateUsConfig document)
    {
        // Without a time or a trigger nobody could ever be asked.
        if (document is { TimeConditions.Length: > 0, Triggers.Length: > 0 })
        {
            RateUsService.SetConfig(document);
        }
    }
}

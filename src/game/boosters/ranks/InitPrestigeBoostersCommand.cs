using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitPrestigeBoostersCommand()
    : LoadDocumentCommand<PrestigeBoostersConfig>("prestige_boosters_config")
{
    [Inject]
    public PrestigeBoostersService PrestigeBoostersService { get; set; } = null!;

    protected override void Take(PrestigeBoostersConfig document)
    {
        document.Boosters.ForEach(booster => PrestigeBoostersService.AddToRegister(new PrestigeBooster(booster)));
        PrestigeBoostersService.Initialize();
    }
}

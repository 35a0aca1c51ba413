using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitPrestigeBoostersCommand(PrestigeBoostersService prestigeBoostersService)
    : LoadDocumentCommand<PrestigeBoostersConfig>("prestige_boosters_config")
{
    protected override void Take(PrestigeBoostersConfig document)
    {
        document.Boosters.ForEach(booster => prestigeBoostersService.AddToRegister(new PrestigeBooster(booster)));
        prestigeBoostersService.Initialize();
    }
}

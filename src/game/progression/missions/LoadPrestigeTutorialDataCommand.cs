using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Progression;

/// <summary>Remembers whether the player has been shown how to reach a new rank.</summary>
public sealed class LoadPrestigeTutorialDataCommand(
    SaveService saves, IPrestigeService prestigeService, SavePrestigeTutorialDataSignal changed)
    : Command
{
    public override void Execute() => saves.Keep(
        "mission_tutorial.data",
        () => prestigeService.IsPrestigeTutorialDone,
        isDone => prestigeService.IsPrestigeTutorialDone = isDone).When(changed);
}

using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Progression;

/// <summary>Remembers whether the player has been shown how to reach a new rank.</summary>
public sealed class LoadPrestigeTutorialDataCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public IPrestigeService PrestigeService { get; set; } = null!;

    [Inject]
    public SavePrestigeTutorialDataSignal Changed { get; set; } = null!;

    public override void Execute() => Saves.Keep(
        "mission_tutorial.data",
        () => PrestigeService.IsPrestigeTutorialDone,
        isDone => PrestigeService.IsPrestigeTutorialDone = isDone).When(Changed);
}

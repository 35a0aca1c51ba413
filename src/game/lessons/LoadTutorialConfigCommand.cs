using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class LoadTutorialConfigCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public TutorialConfig TutorialConfig { get; set; } = null!;

    [Inject]
    public SaveTutorialConfigSignal SaveTutorialConfigSignal { get; set; } = null!;

    public override void Execute()
    {
        const string lost = "Incorrect DeserializeObject. {0}. Dump {1} ";
        Saves.Keep("tutorial_config.data", TutorialConfig.GetData, TutorialConfig.Restore, lost: lost)
            .When(SaveTutorialConfigSignal)
            .Always();
    }
}

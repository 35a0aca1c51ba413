using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class LoadTutorialConfigCommand(
    SaveService saves, TutorialConfig tutorialConfig, SaveTutorialConfigSignal saveTutorialConfigSignal)
    : Command
{
    public override void Execute()
    {
        const string lost = "Incorrect DeserializeObject. {0}. Dump {1} ";
        saves.Keep("tutorial_config.data", tutorialConfig.GetData, tutorialConfig.Restore, lost: lost)
            .When(saveTutorialConfigSignal)
            .Always();
    }
}

using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>Tells how far players get in the lessons that matter most.</summary>
public sealed class TrackTutorialsEventsCommand(TutorialService tutorialService) : Command
{
    private static readonly Dictionary<string, string> Prefixes = new()
    {
        [ShaftwellTutorials.Main] = "",
        [ShaftwellTutorials.Gems] = "gem_",
        [ShaftwellTutorials.Gacha] = "gacha_",
    };

    public override void Execute()
    {
        tutorialService.OnTutorialStepEvent.Add((index, _) => Tell(
            tutorialService.CurrentTutorialId!,
            "tutorial_step",
            new Dictionary<string, object> { ["step"] = index }));
        tutorialService.OnTutorialCompleteEvent.Add(tutorialId => Tell(tutorialId, "tutorial_complete"));
    }

    private static void Tell(string tutorialId, string what, Dictionary<string, object>? parameters = null)
    {
        if (Prefixes.TryGetValue(tutorialId, out var prefix))
        {
            SessionEventManager.OnEvent(prefix + what, parameters);
        }
    }
}

using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>Tells how far players get in the lessons that matter most.</summary>
public sealed class TrackTutorialsEventsCommand : Command
{
    private static readonly Dictionary<string, string> Prefixes = new()
    {
        [ShaftwellTutorials.Main] = "",
        [ShaftwellTutorials.Gems] = "gem_",
        [ShaftwellTutorials.Gacha] = "gacha_",
    };

    [Inject]
    public TutorialService TutorialService { get; set; } = null!;

    public override void Execute()
    {
        TutorialService.OnTutorialStepEvent.Add((index, _) => Tell(
            TutorialService.CurrentTutorialId!,
            "tutorial_step",
            new Dictionary<string, object> { ["step"] = index }));
        TutorialService.OnTutorialCompleteEvent.Add(tutorialId => Tell(tutorialId, "tutorial_complete"));
    }

    private static void Tell(string tutorialId, string what, Dictionary<string, object>? parameters = null)
    {
        if (Prefixes.TryGetValue(tutorialId, out var prefix))
        {
            SessionEventManager.OnEvent(prefix + what, parameters);
        }
    }
}

using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Hides its object until the player has been taught what it is for.</summary>
/// <param name="tutorialId">The lesson.</param>
/// <param name="onTutorialFinish">Whether it comes after the lesson; otherwise it is there as soon as that begins.</param>
public sealed class UnlockableByTutorialContentView(string tutorialId, bool onTutorialFinish = true) : StartedView
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    protected override void InitHandler()
    {
        var isThere = TutorialService.IsTutorialDone(tutorialId)
            || (!onTutorialFinish && TutorialService.CurrentTutorialId == tutorialId);
        SceneObject.Active = isThere;

        if (!isThere)
        {
            Follow(onTutorialFinish ? TutorialService.OnTutorialCompleteEvent : TutorialService.OnTutorialBeginEvent, Show);
        }
    }

    private void Show(string tutorial) => SceneObject.Active |= tutorial == tutorialId;
}

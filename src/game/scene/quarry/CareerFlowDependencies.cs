using Shaftwell.Core;

namespace Shaftwell.Scene;

/// <summary>Keeps what tutorials do to the gold quarry out of its records.</summary>
public sealed class CareerFlowDependencies : View
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    public required LevelBinder LevelBinder { get; init; }

    public required ExcavatorController Controller { get; init; }

    protected override void Wake()
    {
        Follow(TutorialService.OnTutorialBeginEvent, OnTutorialStart);
        Follow(TutorialService.OnTutorialCompleteEvent, OnTutorialComplete);
        AllowSaving(!TutorialService.IsRunning);
    }

    private void OnTutorialStart(string tutorialId) => AllowSaving(false);

    private void OnTutorialComplete(string tutorialId) => AllowSaving(true);

    private void AllowSaving(bool isAllowed)
    {
        Controller.IsSavingAllowed = isAllowed;
        LevelBinder.EnableSavings = isAllowed;
    }
}

namespace Shaftwell.Core;

/// <summary>The first tutorial. Until it is over, the site holds its vehicles back.</summary>
public sealed class MainTutorial
{
    public const string Id = ShaftwellTutorials.Main;

    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ITutorialConfig TutorialConfig { get; set; } = null!;

    /// <summary>Whether it is done, or was switched off.</summary>
    public bool IsOver => TutorialService.IsTutorialDone(Id) || TutorialConfig.IsTutorialDisabled(Id);
}

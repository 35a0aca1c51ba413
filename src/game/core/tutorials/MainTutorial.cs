namespace Shaftwell.Core;

/// <summary>The first tutorial. Until it is over, the site holds its vehicles back.</summary>
public sealed class MainTutorial
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ITutorialConfig TutorialConfig { get; set; } = null!;

    /// <summary>Whether it is done, or was switched off.</summary>
    public bool IsOver =>
        TutorialService.IsTutorialDone(ShaftwellTutorials.Main)
        || TutorialConfig.IsTutorialDisabled(ShaftwellTutorials.Main);
}

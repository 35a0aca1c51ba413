namespace Shaftwell.Core;

/// <summary>The first tutorial. Until it is over, the site holds its vehicles back.</summary>
public static class MainTutorial
{
    public const string Id = ShaftwellTutorials.Main;

    public static bool IsOver(ITutorialService tutorials, ITutorialConfig config) =>
        tutorials.IsTutorialDone(Id) || config.IsTutorialDisabled(Id);
}

using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Lets what shows the player's rank all the time lead to a window about it. During a lesson or a reward it leads nowhere:
/// the window would come later, when nobody thinks of it any more.
/// </summary>
/// <param name="createRequest">Asks for the window.</param>
public sealed class RankDoor(Func<OpenWindowRequest> createRequest) : ShowWindowButton
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IRewarding Rewarding { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    protected override void ShowWindow()
    {
        var request = createRequest();

        if (!TutorialService.IsRunning && !Rewarding.IsRewardingNow && !WindowService.IsWindowOpened(request.Type!))
        {
            OpenWindowSignal.Dispatch(request);
        }
    }
}

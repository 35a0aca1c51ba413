using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Lets what shows the rank all the time lead the player to a window about it. While a lesson leads him or a reward is shown it does not:
/// the window would come later, when nobody thinks of it any more.
/// </summary>
/// <param name="createRequest">Asks for the window.</param>
public class RankDoor(Func<OpenWindowRequest> createRequest) : ShowWindowButton
{
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IRewarding Rewarding { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    protected override void ShowWindow()
    {
        var request = createRequest();

        if (!TutorialService.LeadsPlayer && !Rewarding.IsRewardingNow && !WindowService.IsWindowOpened(request.Type!))
        {
            OpenWindowSignal.Dispatch(request);
        }
    }
}

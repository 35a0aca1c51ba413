using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// A tap on the mission of the screen shows all of them. What only takes a few taps on the site needs no list: it begins at once.
/// </summary>
/// <param name="shown">What is tapped.</param>
internal sealed class MissionDoor(CurrentMissionView shown) : ShowWindowButton
{
    [Inject] public MissionWays Ways { get; set; } = null!;
    [Inject] public ITutorialService Tutorials { get; set; } = null!;

    protected override void ShowWindow()
    {
        if (shown.Mission is { IsForHands: true } mission && !Tutorials.LeadsPlayer)
        {
            mission.Kind.Lead(Ways, mission);
        }
        else
        {
            OpenWindowSignal.Dispatch<MissionsPopupView>();
        }
    }
}

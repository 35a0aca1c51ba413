using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Leads to the managers. Its door is there from the rank on that brings the first of them.</summary>
public sealed class StaffCollectionButtonView(HudBarButton door) : StartedView
{
    public const int FirstRank = 3;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public Gates Gates { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(door.Control.Clicked, ShowManagers);
        Gates.WhenOpen(new Gate(FirstRank), door.Arrive);
    }

    private void ShowManagers() =>
        OpenWindowSignal.Dispatch(OpenWindowRequest.For<StaffCollectionView>(QueueOptions.Force));
}

using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Leads to the boosters of the ranks. Its door is there from the rank on that brings the first of them.</summary>
public sealed class VipBonusButtonView(HudBarButton door) : StartedView
{
    private static readonly Gate FirstBooster = new(Rank: 7);

    [Inject]
    public Gates Gates { get; set; } = null!;

    protected override void InitHandler()
    {
        door.Add(new BaseScreenButton<PrestigeBoosterWindow>());
        Gates.WhenOpen(FirstBooster, door.Arrive);
    }
}

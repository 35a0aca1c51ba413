using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>Leads to the daily bonus, from the first start on at which the player may have one.</summary>
public sealed class DailyBonusButtonView(HudBarButton door) : StartedView
{
    [Inject] public DailyBonusModel DailyBonus { get; set; } = null!;

    protected override void InitHandler()
    {
        door.Add(new BaseScreenButton<DailyBonusWindowView> { Options = DailyBonusWindowOptions.Today });
        Follow(DailyBonus.OnInitialized, Show);
        Show();
    }

    private void Show()
    {
        if (DailyBonus is { IsFirstRun: false, RewardsList.Count: > 0 })
        {
            door.Arrive();
        }
    }
}

using Shaftwell.Core;
using Shaftwell.Hud;

namespace Shaftwell.Returning;

/// <summary>Marks the door of the daily bonus while today's present waits behind it.</summary>
public sealed class DailyBonusButtonIndicatorView(HudBarButton door) : StartedView
{
    [Inject] public DailyBonusModel DailyBonus { get; set; } = null!;

    /// <summary>Whether there is something to take.</summary>
    public bool IsDue => !DailyBonus.IsFirstRun && !DailyBonus.IsRewardCollected;

    protected override void InitHandler()
    {
        Follow(DailyBonus.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh() => door.News = IsDue ? "!" : "";
}

using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Hud;

/// <summary>Shows on a badge and a bar which rank the player has, and how many of its missions he has claimed.</summary>
public sealed class PrestigeProgressbarView(RankBadge badge, ProgressbarView missions) : StartedView
{
    private const float Swell = 1.16f;
    private const double SwellDuration = 0.13;

    private int claimed;

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(PlayerModel.Update, Refresh);
        UpdatePrestigeView();
    }

    private void Refresh(string change)
    {
        if (change is nameof(PlayerModel.Level) or Model.Restored)
        {
            UpdatePrestigeView();
        }
        else if (change == nameof(PlayerModel.Experience))
        {
            UpdateMissionsView();
        }
    }

    private void UpdatePrestigeView()
    {
        badge.Rank = PlayerModel.Level;
        SetMissionsView();
        missions.Complete();
    }

    private void SetMissionsView()
    {
        claimed = PlayerModel.Experience - PlayerModel.ExpLow;
        missions.Value = PlayerModel.Progress;
        missions.Text = $"{claimed}/{PlayerModel.ExpHi - PlayerModel.ExpLow}";
    }

    /// <summary>Glides to the new value; the player sees that his claim has brought him nearer to the next rank.</summary>
    private void UpdateMissionsView()
    {
        var before = claimed;
        SetMissionsView();

        if (claimed > before)
        {
            missions.Flash();
            badge.Jump(Swell, SwellDuration);
        }
    }
}

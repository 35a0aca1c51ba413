using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Lets the site follow the player's rank, or the season that its look brings.</summary>
public sealed class EnvironmentControlView : StartedView
{
    private Task drawing = Task.CompletedTask;

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public DynamicEnvironmentModel SeasonModel { get; set; } = null!;
    [Inject] public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;

    /// <summary>Changes all of the site within this call, in a game or without one.</summary>
    public static void SetSeason(Season season)
    {
        var last = EnvAssignViewAddr.Shown;
        EnvAssignViewAddr.Shown = season;

        foreach (var view in Host.Current.Scene.All<EnvAssignViewAddr>())
        {
            view.SetEnvironmentModel(season);
        }

        if (last != season)
        {
            LandMeshes.Forget(last);
        }
    }

    /// <summary>
    /// Draws the land of another season beside the game, one piece after the other: the picture needs the other processors.
    /// </summary>
    public static Task Prepare(Season season)
    {
        var views = Host.Current.Scene.All<EnvAssignViewAddr>().ToList();
        return Host.Current.Background.Run(() =>
        {
            views.ForEach(view => view.Prepare(season));
            return season;
        });
    }

    /// <summary>The site is there long before the player is: it begins in the season in which he left it.</summary>
    protected override void Wake()
    {
        EnvAssignViewAddr.Shown = DynamicEnvironmentModel.PeekSeason();
        RankLivery.Wear(PlayerSave.PeekLevel());
        Follow(ChangePackSignal, ShowSeason);
    }

    protected override void InitHandler()
    {
        Follow(SeasonModel.Coming, season => drawing = Prepare(season));
        Follow(SeasonModel.Moved, () => StartRoutine(ShowDrawn()));
        Follow(PlayerModel.Update, FollowRank);
        FollowRank(Model.Restored);
    }

    private void FollowRank(string change)
    {
        if (change is nameof(PlayerModel.Level) or Model.Restored)
        {
            SeasonModel.StayWithRank();
            ShowSeason();
        }
    }

    /// <summary>A land that comes ahead of its rank has time until it is drawn.</summary>
    private IEnumerator<Wait> ShowDrawn()
    {
        yield return Wait.Until(() => drawing.IsCompleted);
        ShowSeason();
    }

    private void ShowSeason()
    {
        SeasonModel.UpdateSeason();
        RankLivery.Wear(SeasonModel.ShownRank);

        if (SeasonModel.CanChangeSeason())
        {
            SetSeason((Season)SeasonModel.GetSeason());
            SeasonModel.UpdatePreviousSeason();
        }
    }
}

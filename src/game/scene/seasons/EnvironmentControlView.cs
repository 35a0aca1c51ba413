using Contexts.Injection;
using Engine;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Lets the site follow the player's rank.</summary>
public sealed class EnvironmentControlView : StartedView
{
    private static readonly PerHost<Season> Shown = new(() => Season.Grass);

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public DynamicEnvironmentModel SeasonModel { get; set; } = null!;

    /// <summary>The season that the site shows. What joins it later comes in the same one.</summary>
    public static Season Season => Shown.Value;

    /// <summary>Changes all of the site within this call, in a game or without one.</summary>
    public static void SetSeason(Season season)
    {
        Shown.Value = season;

        foreach (var view in Host.Current.Scene.All<EnvAssignViewAddr>())
        {
            view.SetEnvironmentModel(season);
        }

        LandMeshes.ForgetAllBut(season);
    }

    /// <summary>The site is there long before the player is: it begins in the season in which he left it.</summary>
    protected override void Wake() => SetSeason(SeasonModel.GetSeason(PlayerSave.PeekLevel()));

    protected override void InitHandler()
    {
        Follow(SeasonModel.Coming, Prepare);
        Follow(PlayerModel.Update, FollowRank);
        FollowRank(Model.Restored);
    }

    private static void Prepare(Season season)
    {
        foreach (var view in Host.Current.Scene.All<EnvAssignViewAddr>())
        {
            view.Prepare(season);
        }
    }

    private void FollowRank(string change)
    {
        if (change is not (nameof(PlayerModel.Level) or Model.Restored))
        {
            return;
        }

        SeasonModel.UpdateSeason();

        if (SeasonModel.CanChangeSeason())
        {
            SetSeason((Season)SeasonModel.GetSeason());
            SeasonModel.UpdatePreviousSeason();
        }
    }
}

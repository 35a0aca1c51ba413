using Shaftwell.Progression;

namespace Player;

/// <summary>Lets missions be done, however little the player has done for them.</summary>
public static class DoneMissions
{
    public static void Finish(this Mission mission) => mission.Validate(mission.Target, append: false);

    public static void Finish(this IEnumerable<Mission> missions)
    {
        foreach (var mission in missions.ToList())
        {
            mission.Finish();
        }
    }

    /// <summary>Does and claims all that a rank asks for, so that the next one can begin.</summary>
    public static void FinishRank(this IPrestigeService missions)
    {
        missions.Missions.Finish();
        missions.TryClaimAll(showSfx: false);
    }
}

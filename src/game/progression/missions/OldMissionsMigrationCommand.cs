using Contexts.Commands;

namespace Shaftwell.Progression;

/// <summary>
/// Counts what players had bought before there was a mission for it, whether an update brought it or its record was
/// lost: they could not buy it a second time, and their rank would never end.
/// </summary>
public sealed class OldMissionsMigrationCommand(IPrestigeService prestigeService, MissionSources site) : Command
{
    public override void Execute()
    {
        foreach (var mission in prestigeService.Missions)
        {
            mission.Validate(Math.Max(mission.Amount, mission.Kind.CountEarlier(mission, site)), append: false);
        }
    }
}

using Engine;
using Engine.Canvas;
using Engine.Scene;
using Player;
using Shaftwell.Production;

namespace Gallery;

/// <summary>The site of a game that goes on, with all mines at work and nothing lying over it.</summary>
internal static class PlayedSite
{
    /// <summary>Until all vehicles are under way.</summary>
    private const double SecondsPlayed = 90;

    public static SceneObject Open()
    {
        var host = Host.Current;
        OwnedMines.Write(host.DataFolder, OwnedMines.All);
        var units = OpenedWindow.Start(hasSite: true).Get<EnvironmentModel>();

        foreach (var fleet in Fleet.All)
        {
            units.GetUnitModel(fleet.Amount)!.Level = Fleet.SizedVehicles;
        }

        for (var end = host.Clock.Time + SecondsPlayed; host.Clock.Time < end;)
        {
            host.Step(0.05);
        }

        foreach (var layer in host.Scene.All<CanvasLayer>())
        {
            layer.Alpha = 0;
        }

        return new SceneObject("Played");
    }
}

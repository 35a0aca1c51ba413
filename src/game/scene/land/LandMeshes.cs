using System.Collections.Concurrent;
using System.Numerics;
using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// The land as it is drawn. It is the same in every game and never changes, so all games of a process share it; each
/// piece is drawn when it is first asked for.
/// </summary>
internal static class LandMeshes
{
    private static readonly Lazy<Terrain> Lie = new(() => new Terrain());
    private static readonly Lazy<IReadOnlyList<Mesh>> Ground = new(() => LandPiece.Draw(DrawGround));
    private static readonly ConcurrentDictionary<SiteLine, IReadOnlyList<Mesh>> BuiltLines = [];
    private static readonly ConcurrentDictionary<SiteLine, IReadOnlyList<Mesh>> WaitingLines = [];

    /// <summary>What is there whoever owns it.</summary>
    public static IReadOnlyList<Mesh> Island => Ground.Value;

    public static IReadOnlyList<Mesh> Built(SiteLine line) =>
        BuiltLines.GetOrAdd(line, _ => LandPiece.Draw(mesh => DrawBuilt(mesh, line)));

    public static IReadOnlyList<Mesh> Waiting(SiteLine line) =>
        WaitingLines.GetOrAdd(line, _ => LandPiece.Draw(mesh => DrawWaiting(mesh, line)));

    private static void DrawGround(MeshBuilder mesh)
    {
        var terrain = Lie.Value;
        mesh.Sea();
        mesh.Shore();

        foreach (var landscape in Landscape.All)
        {
            mesh.Soil(terrain, landscape);
            mesh.Lawns(terrain, landscape);
        }

        mesh.DrawYards();
        mesh.DrawLandforms();
        mesh.DrawWaters();
        new Terraces(mesh, Quarry.Gold, QuarryLook.Gold).Draw();
        new Terraces(mesh, Quarry.Diamond, QuarryLook.Diamond).Draw();
        new Wilderness(mesh, terrain).Grow();
    }

    private static void DrawBuilt(MeshBuilder mesh, SiteLine line)
    {
        foreach (var route in Routes.All.Where(route => route.Line == line))
        {
            if (route.IsRoad)
            {
                mesh.Road(route);
                mesh.Lamps(route, Lie.Value);
            }
            else if (route.Roadway == Roadway.Rails)
            {
                mesh.DrawRailway();
            }
        }

        if (line == SiteLine.Gold)
        {
            mesh.DrawGoldYard();
        }
    }

    private static void DrawWaiting(MeshBuilder mesh, SiteLine line)
    {
        foreach (var route in Routes.All.Where(route => route.Line == line && route.IsRoad))
        {
            mesh.WornLines(route);
        }

        foreach (var place in LineSites.Of(line).WildPlaces)
        {
            mesh.YoungPlants(place, Landscape.Of(line));
        }

        if (line == SiteLine.Diamond)
        {
            mesh.FillWithSnow(Quarry.Diamond);
        }
    }
}

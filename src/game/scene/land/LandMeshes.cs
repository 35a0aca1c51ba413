using System.Collections.Concurrent;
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
    private static readonly Lazy<IReadOnlyList<Mesh>> Boards = new(() => LandPiece.Draw(DrawGround));
    private static readonly Lazy<IReadOnlyList<Mesh>> Growth = new(() => LandPiece.Draw(DrawScenery));
    private static readonly ConcurrentDictionary<(SiteLine Line, bool IsBuilt), IReadOnlyList<Mesh>> Lines = [];

    /// <summary>The body of the island, in large pieces.</summary>
    public static IReadOnlyList<Mesh> Ground => Boards.Value;

    /// <summary>Everything small that stands on it or swims around it.</summary>
    public static IReadOnlyList<Mesh> Scenery => Growth.Value;

    /// <summary>The roads of a line, or the land that waits for them.</summary>
    public static IReadOnlyList<Mesh> Of(SiteLine line, bool isBuilt) =>
        Lines.GetOrAdd((line, isBuilt), static key => LandPiece.Draw(mesh =>
        {
            if (key.IsBuilt)
            {
                DrawBuilt(mesh, key.Line);
            }
            else
            {
                DrawWaiting(mesh, key.Line);
            }
        }));

    private static void DrawGround(MeshBuilder mesh)
    {
        var terrain = Lie.Value;
        mesh.DrawSea();
        mesh.DrawShore();

        foreach (var landscape in Landscape.All)
        {
            mesh.DrawSoil(terrain, landscape);
            mesh.DrawLawns(terrain, landscape);
        }

        mesh.DrawYards(terrain);
        mesh.DrawLandforms();
    }

    private static void DrawScenery(MeshBuilder mesh)
    {
        mesh.DrawWaters();
        new Terraces(mesh, Quarry.Gold).Draw();
        new Terraces(mesh, Quarry.Diamond).Draw();
        new Wilderness(mesh, Lie.Value).Grow();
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
            mesh.WornLines(route, Lie.Value);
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

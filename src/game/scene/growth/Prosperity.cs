using System.Numerics;
using Contexts.Injection;
using Engine;
using Engine.Meshes;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Shows from afar how much was bought in a building, on the same object: it grows, and treasure, sheds and flags gather around it one
/// by one.
/// </summary>
/// <param name="group">The building.</param>
/// <param name="palette">The production line.</param>
/// <param name="plot">Width and depth of the ground that it stands on.</param>
public sealed class Prosperity(UpgradeGroups group, Palette palette, Vector2 plot) : StartedView
{
    /// <summary>By what share of its first size a building can grow.</summary>
    private const float RoomToGrow = 0.25f;

    /// <summary>From the edge of the plot to the middle of a piece.</summary>
    private const float FromPlot = 1.5f;

    /// <summary>So far from the middle of a road a piece is not hit by anybody who turns.</summary>
    private const float RoomForRoad = 4.8f;

    /// <summary>From the edge of a pit, which has a fence.</summary>
    private const float RoomForFence = 3;

    /// <summary>How far a piece may stand in the yard of another building.</summary>
    private const float WayIntoYard = 0.5f;

    /// <summary>Between the middles of two pieces.</summary>
    private const float RoomForPiece = 4;

    private const double SecondsToRise = 0.5;

    /// <summary>In the order in which they come.</summary>
    private static readonly Action<MeshBuilder, Palette>[] Pieces =
        [DrawTreasure, DrawShed, DrawFlag, DrawTreasure, DrawWorkshop, DrawLamp, DrawTreasure, DrawFlag];

    /// <summary>Where they stand if nothing else does, best seen first: shares of the way from the middle to the edges.</summary>
    private static readonly Vector2[] Spots =
        [new(-1, 0), new(1, 0), new(1, 1), new(-1, 1), new(1, -1), new(0, 1), new(-1, -1), new(0, -1)];

    private readonly List<SceneObject> gathered = [];

    /// <summary>Where there is room for a piece, and where that lies on the map once the building has grown.</summary>
    private readonly List<(Vector3 Place, Vector2 OnMap)> free = [];

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    protected override void InitHandler()
    {
        free.AddRange(Spots.Select(Measure).Where(spot => IsFree(spot.OnMap)));
        Refresh();
        gathered.ForEach(static piece => piece.StopAnimations(complete: true));
        Follow(EnvironmentModel.Update, _ => Refresh());
    }

    /// <summary>Bars lie in a stack; a gem would roll away without its box.</summary>
    private static void DrawTreasure(MeshBuilder mesh, Palette palette)
    {
        var heap = mesh.At(0, 0, 0, scale: 1.9f);

        if (palette.Treasure.Surface != Surface.Gem)
        {
            heap.BarStack(palette, 3, 2, 4);
            return;
        }

        heap.Box(1.1f, 0.5f, 1.1f, Paint.Wood, 0.06f);
        heap.At(0, 0.3f, 0).Treasure(palette);
    }

    private static void DrawShed(MeshBuilder mesh, Palette palette) => mesh.Shed(palette, palette.Cool, palette.Warm);

    private static void DrawWorkshop(MeshBuilder mesh, Palette palette)
    {
        mesh.Shed(palette, palette.Warm, palette.Cool);
        mesh.At(0.9f, 2.2f, -0.7f).Chimney(3.2f, palette.Brick, palette.Wall, 0.4f);
    }

    private static void DrawFlag(MeshBuilder mesh, Palette palette) => mesh.At(0, 0, 0, scale: 2).Flag(palette.Warm, 3.6f);

    private static void DrawLamp(MeshBuilder mesh, Palette palette) => mesh.Floodlight();

    private (Vector3 Place, Vector2 OnMap) Measure(Vector2 spot)
    {
        var share = spot * ((plot / 2) + new Vector2(FromPlot));
        var place = new Vector3(share.X, 0, share.Y);
        var onMap = Vector3.Transform(place * (1 + RoomToGrow), SceneObject.WorldMatrix) - SiteMap.Origin;
        return (place, new Vector2(onMap.X, onMap.Z));
    }

    /// <summary>Whether nobody drives there, and no other building wants the ground.</summary>
    private bool IsFree(Vector2 spot)
    {
        // The plot in whose middle it stands is its own.
        var middle = Measure(Vector2.Zero).OnMap;
        return HaulRoads.All.All(road => road.Roadway == Roadway.Air || road.DistanceTo(spot) > RoomForRoad)
            && !Quarry.All.Any(quarry => quarry.Covers(spot, RoomForFence))
            && Places.All.All(place => Vector2.Distance(place.Spot, middle) < 1 || place.DistanceTo(spot) > -WayIntoYard)
            && Host.Current.Scene.All<Prosperity>().SelectMany(static other => other.free)
                .All(piece => Vector2.Distance(piece.OnMap, spot) > RoomForPiece);
    }

    private void Refresh()
    {
        var levels = EnvironmentModel.CountBought(group);
        SceneObject.Get<Bounce>()?.Size = new Vector3(Stature.Of(levels, RoomToGrow));
        var count = Math.Min((int)MathF.Round(Pieces.Length * Stature.Share(levels)), free.Count);

        for (; gathered.Count > count; gathered.RemoveAt(gathered.Count - 1))
        {
            gathered[^1].Destroy();
        }

        while (gathered.Count < count)
        {
            var piece = new Piece(Pieces[gathered.Count], palette) { Position = free[gathered.Count].Place };
            gathered.Add(piece);
            SceneObject.Add(piece);
            piece.AnimateHeight(1).From(0.1f).Over(SecondsToRise).With(Ease.OutBack);
        }
    }

    private sealed class Piece(Action<MeshBuilder, Palette> draw, Palette palette)
        : Structure("Gathered", SharedMesh.Of(static (mesh, key) => key.draw(mesh, key.palette), (draw, palette)));
}

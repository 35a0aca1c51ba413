using System.Numerics;
using Contexts.Injection;
using Engine.Meshes;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Shows from afar how much was bought in a building, on the same object: it grows, and treasure, flags, lamps and people gather
/// around it one by one.
/// </summary>
/// <param name="group">The building.</param>
/// <param name="palette">The production line.</param>
/// <param name="plot">Width and depth of the ground that it stands on.</param>
public sealed class Prosperity(UpgradeGroups group, Palette palette, Vector2 plot) : StartedView
{
    /// <summary>By what share of its first size a building can grow.</summary>
    private const float RoomToGrow = 0.25f;

    /// <summary>So far from the middle of a road a thing is not hit by anybody who turns.</summary>
    private const float RoomForRoad = 4;

    private const double SecondsToRise = 0.5;

    /// <summary>In the order in which they come. Their places are shares of the way from the middle of the plot to its edges.</summary>
    private static readonly (float Across, float Along, Action<MeshBuilder, Palette> Draw)[] Pieces =
    [
        (-0.5f, 1, DrawTreasure),
        (1, 1, DrawFlag),
        (0, 1, DrawTreasure),
        (-1, 1, DrawLamp),
        (0.5f, 1, DrawTreasure),
        (1, 0.35f, DrawTreasure),
        (-1, -1, DrawFlag),
        (-1, 0.35f, DrawTreasure),
        (1, -0.35f, DrawTreasure),
        (1, -1, DrawLamp),
        (-1, -0.35f, DrawTreasure),
        (0.75f, 1.25f, DrawWorker),
    ];

    private readonly List<SceneObject> gathered = [];
    private IReadOnlyList<(Vector3 Place, Action<MeshBuilder, Palette> Draw)> free = [];

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    protected override void InitHandler()
    {
        free =
        [
            .. Pieces.Select(piece => (Place: new Vector3(piece.Across * plot.X, 0, piece.Along * plot.Y) / 2, piece.Draw))
                .Where(piece => IsOffRoad(piece.Place)),
        ];
        Refresh();
        gathered.ForEach(static piece => piece.StopAnimations(complete: true));
        Follow(EnvironmentModel.Update, _ => Refresh());
    }

    /// <summary>Bars lie in a stack; a gem would roll away without its box.</summary>
    private static void DrawTreasure(MeshBuilder mesh, Palette palette)
    {
        var heap = mesh.At(0, 0, 0, scale: 1.6f);

        if (palette.Treasure.Surface != Surface.Gem)
        {
            heap.BarStack(palette, 3, 1, 3);
            return;
        }

        heap.Box(1.1f, 0.5f, 1.1f, Paint.Wood, 0.06f);
        heap.At(0, 0.3f, 0).Treasure(palette);
    }

    private static void DrawFlag(MeshBuilder mesh, Palette palette) => mesh.At(0, 0, 0, scale: 1.3f).Flag(palette.Warm, 3.6f);

    private static void DrawLamp(MeshBuilder mesh, Palette palette) => mesh.StreetLamp();

    private static void DrawWorker(MeshBuilder mesh, Palette palette) => mesh.Worker(palette.Cool);

    /// <summary>Whether nobody drives there, also when the building has grown.</summary>
    private bool IsOffRoad(Vector3 place)
    {
        var spot = Vector3.Transform(place * (1 + RoomToGrow), SceneObject.WorldMatrix) - SiteMap.Origin;
        return !HaulRoads.PassNear(new Vector2(spot.X, spot.Z), RoomForRoad);
    }

    private void Refresh()
    {
        var levels = EnvironmentModel.CountBought(group);
        SceneObject.Get<Bounce>()?.Size = new Vector3(Stature.Of(levels, RoomToGrow));
        var count = (int)(free.Count * Stature.Share(levels));

        for (; gathered.Count > count; gathered.RemoveAt(gathered.Count - 1))
        {
            gathered[^1].Destroy();
        }

        while (gathered.Count < count)
        {
            var (place, draw) = free[gathered.Count];
            var piece = new Piece(draw, palette) { Position = place };
            gathered.Add(piece);
            SceneObject.Add(piece);
            piece.AnimateHeight(1).From(0.1f).Over(SecondsToRise).With(Ease.OutBack);
        }
    }

    private sealed class Piece(Action<MeshBuilder, Palette> draw, Palette palette)
        : Structure("Gathered", SharedMesh.Of(static (mesh, key) => key.draw(mesh, key.palette), (draw, palette)));
}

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
/// Shows from afar how much was bought in a building, on the same object: it grows, and what belongs to such a building
/// gathers around it piece by piece.
/// </summary>
/// <param name="group">The building.</param>
/// <param name="palette">The production line.</param>
/// <param name="plot">Width and depth of the ground that it stands on.</param>
/// <param name="pieces">What gathers, in the order in which it comes.</param>
public sealed class Prosperity(UpgradeGroups group, Palette palette, Vector2 plot, IReadOnlyList<Action<MeshBuilder, Palette>> pieces)
    : StartedView
{
    /// <summary>By what share of its first size a building can grow.</summary>
    private const float RoomToGrow = 0.25f;

    /// <summary>How many gather around the richest building, if there is room.</summary>
    private const int MostPieces = 8;

    /// <summary>From the edge of the plot to the middle of a piece.</summary>
    private const float FromPlot = 1.5f;

    /// <summary>Between the middles of two pieces, or of a piece and what the miners build for themselves.</summary>
    private const float RoomForPiece = 4;

    /// <summary>They lead the eye to a piece that rises.</summary>
    private const int DustClouds = 12;

    private const double SecondsToRise = 0.5;

    private static readonly Vector2[] AllAround =
    [
        new(-1, 0), new(1, 0), new(1, -1), new(-1, 1), new(1, 1), new(0, 1), new(-1, -1), new(0, -1),
        new(-0.5f, 1), new(0.5f, 1), new(-1, 0.5f), new(1, 0.5f), new(-1, -0.5f), new(1, -0.5f), new(-0.5f, -1), new(0.5f, -1),
    ];

    private readonly Particles dust = Clouds.FootDust(palette, radius: 1.6f);
    private readonly List<SceneObject> gathered = [];

    /// <summary>Where there is room for a piece, and where that lies on the map once the building has grown.</summary>
    private readonly List<(Vector3 Place, Vector2 OnMap)> free = [];

    /// <summary>Where pieces stand if nothing else does, best seen first: shares of the way from the middle to the edges.</summary>
    public IReadOnlyList<Vector2> Spots { get; init; } = AllAround;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    protected override void InitHandler()
    {
        foreach (var spot in Spots.Select(Measure))
        {
            if (IsFree(spot.OnMap))
            {
                free.Add(spot);
            }
        }

        SceneObject.Add(new SceneObject("Dust") { dust });
        Gather();
        Follow(EnvironmentModel.Update, _ => ShowNew());
    }

    private (Vector3 Place, Vector2 OnMap) Measure(Vector2 spot)
    {
        var share = spot * ((plot / 2) + new Vector2(FromPlot));
        var place = new Vector3(share.X, 0, share.Y);
        var onMap = Vector3.Transform(place * (1 + RoomToGrow), SceneObject.WorldMatrix) - SiteMap.Origin;
        return (place, new Vector2(onMap.X, onMap.Z));
    }

    private bool IsFree(Vector2 spot) =>
        FreeGround.IsAt(spot, Measure(Vector2.Zero).OnMap, SceneObject.WorldPosition.Y)
        && Host.Current.Scene.All<Prosperity>().SelectMany(static other => other.free).Select(static piece => piece.OnMap)
            .Concat(Village.Plots.Select(static place => place.Spot))
            .All(other => Vector2.Distance(other, spot) > RoomForPiece);

    private void ShowNew()
    {
        var known = gathered.Count;
        Gather();

        foreach (var piece in gathered.Skip(known))
        {
            piece.AnimateHeight(1).From(0.1f).Over(SecondsToRise).With(Ease.OutBack);
            dust.SceneObject.Position = piece.Position;
            dust.Burst(DustClouds);
        }
    }

    private void Gather()
    {
        var levels = EnvironmentModel.CountBought(group);
        SceneObject.Get<Bounce>()?.Size = new Vector3(Stature.Of(levels, RoomToGrow));
        var count = Math.Min((int)MathF.Round(MostPieces * Stature.Share(levels)), Math.Min(pieces.Count, free.Count));

        for (; gathered.Count > count; gathered.RemoveAt(gathered.Count - 1))
        {
            gathered[^1].Destroy();
        }

        while (gathered.Count < count)
        {
            var piece = new Belonging(pieces[gathered.Count], palette) { Position = free[gathered.Count].Place };
            gathered.Add(piece);
            SceneObject.Add(piece);
        }
    }
}

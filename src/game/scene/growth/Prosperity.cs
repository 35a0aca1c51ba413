using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Shows from afar how much was bought in a building, on the same object: each purchase brings something that belongs to such a
/// building, or makes that larger and richer.
/// </summary>
/// <param name="group">The building.</param>
/// <param name="palette">The production line.</param>
/// <param name="plot">Width and depth of the ground that it stands on.</param>
/// <param name="pieces">What gathers, in the order in which it comes.</param>
public sealed class Prosperity(UpgradeGroups group, Palette palette, Vector2 plot, IReadOnlyList<Action<MeshBuilder, Palette, int>> pieces)
    : StartedView
{
    /// <summary>With these a piece is as high as a house.</summary>
    public const int UsualStoreys = 4;

    /// <summary>From the edge of the plot to the middle of a piece.</summary>
    private const float FromPlot = 1.5f;

    /// <summary>From a piece to the ground that the player would no longer see if it were as high as a house.</summary>
    private static readonly Vector2 Behind = new(0, -6);

    /// <summary>From the middle of a road to where nobody drives.</summary>
    private const float RoomForVehicle = 3;

    /// <summary>Between the middles of two pieces, or of a piece and what the miners build for themselves.</summary>
    private const float RoomForPiece = 6;

    /// <summary>From there to somebody who stands and watches.</summary>
    private const float RoomForWorker = 3;

    /// <summary>What stands behind another thing needs more room than beside it, or nobody sees it.</summary>
    private static readonly Vector2 SeenFromSide = new(1, 0.6f);

    /// <summary>Where pieces stand around a building with nothing else beside it, best seen first: shares of the way from the middle to the edges.</summary>
    public static readonly IReadOnlyList<Vector2> AllAround =
    [
        new(-1, 0), new(1, 0), new(1, -1), new(-1, 1), new(1, 1), new(0, 1), new(-1, -1), new(0, -1),
        new(-0.5f, 1), new(0.5f, 1), new(-1, 0.5f), new(1, 0.5f), new(-1, -0.5f), new(1, -0.5f), new(-0.5f, -1), new(0.5f, -1),
    ];

    /// <summary>The place of each piece, and where that lies on the map once the building has grown.</summary>
    private readonly List<(Vector3 Place, Vector2 OnMap)> places = [];

    private List<Belonging> belongings = [];
    private Outfit outfit = null!;

    /// <summary>Where pieces stand if nothing else does, as <see cref="AllAround"/> tells it.</summary>
    public IReadOnlyList<Vector2> Spots { get; init; } = AllAround;

    /// <summary>How high a piece can become. More is for those that see to it themselves.</summary>
    public int MostStoreys { get; init; } = UsualStoreys;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;

    private Vector2 HouseOnMap => SiteMap.FromAbove(SceneObject.WorldPosition);

    protected override void InitHandler()
    {
        foreach (var spot in Spots.Select(Measure))
        {
            if (places.Count < pieces.Count && IsFree(spot.OnMap) && !IsInLineWithHouse(spot.OnMap))
            {
                places.Add(spot);
            }
        }

        Gather();
        Follow(PrestigeSwitchedSignal, Gather);
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    /// <summary>Each rank begins with another piece. It stands where it is seen best.</summary>
    private void Gather()
    {
        belongings.ForEach(static old => old.Destroy());
        belongings =
        [
            .. places.Select((spot, index) =>
                new Belonging(
                    index + 1, pieces[(index + RankLivery.RanksBefore) % pieces.Count], CountStoreys(spot.OnMap), palette, spot.Place)),
        ];
        belongings.ForEach(SceneObject.Add);
        outfit = new Outfit(belongings) { BeginsAnew = false };
        Grow();
        outfit.Settle();
    }

    /// <summary>What stands right before a road stays so low that one sees who drives there.</summary>
    private int CountStoreys(Vector2 onMap) => HaulRoads.PassNear(onMap + Behind, RoomForVehicle) ? MostStoreys / 2 : MostStoreys;

    /// <summary>Whether a piece would hide its house from the player, or the house the piece.</summary>
    private bool IsInLineWithHouse(Vector2 spot) => Array.Exists([spot + Behind, spot - Behind], place =>
        Vector2.Distance(place, HouseOnMap) < Math.Max(plot.X, plot.Y) / 2);

    private (Vector3 Place, Vector2 OnMap) Measure(Vector2 spot)
    {
        var share = spot * ((plot / 2) + new Vector2(FromPlot));
        var place = SiteMap.Ground(share);
        return (place, SiteMap.FromAbove(Vector3.Transform(place * (1 + UpgradedBuilding.RoomToGrow), SceneObject.WorldMatrix)));
    }

    private bool IsFree(Vector2 spot) =>
        FreeGround.IsAt(spot, HouseOnMap, SceneObject.WorldPosition.Y)
        && Host.Current.Scene.All<Worker>().All(worker => Vector2.Distance(SiteMap.FromAbove(worker.WorldPosition), spot) > RoomForWorker)
        && Host.Current.Scene.All<Prosperity>().SelectMany(static other => other.places).Select(static piece => piece.OnMap)
            .Concat(Village.Plots.Select(static place => place.Spot))
            .All(other => Vector2.Distance(other * SeenFromSide, spot * SeenFromSide) > RoomForPiece);

    private void Grow() => outfit.Show(tiers: 0, (UpgradeTypes.None, EnvironmentModel.CountBought(group)));
}

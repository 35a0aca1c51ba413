using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>From where all that the player has built fills the picture, and clear of it there is room for words.</summary>
/// <param name="From">From where it is seen.</param>
/// <param name="Words">Their place, seen from the middle of the canvas.</param>
internal readonly record struct GrandView(Viewpoint From, Vector2 Words)
{
    /// <summary>What words take at the side of a wide screen.</summary>
    private const float WidthOfWords = 1150;

    /// <summary>What they take below the site, and how far below it they are.</summary>
    private const float HeightOfWords = 400;
    private const float DepthOfWords = 150;

    /// <summary>Around the middles of houses: roofs and counters above them, the road below.</summary>
    private static readonly Area RoomForHouses = new(new Vector2(-90, -220), new Vector2(90, 200));

    /// <summary>The words stand where they leave the site more room: a single line is high, several together are wide.</summary>
    public static GrandView Of(CameraPilot camera)
    {
        var here = camera.Home;
        var places = FindBuilt().Select(place => camera.PlaceFrom(here, place)).ToList();
        var built = new Area(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        var (low, high) = FreeCanvas.Whole;
        var (beside, _) = See(low with { X = low.X + WidthOfWords });
        var (above, foot) = See(low with { Y = low.Y + HeightOfWords });
        return WideScreen.HasSides && beside.Size < above.Size
            ? new(beside, new Vector2(low.X + (WidthOfWords / 2), 0))
            : new(above, new Vector2(0, foot - DepthOfWords));

        // As near to the middle of the screen as the words allow: far from it the sea ends.
        (Viewpoint From, float Foot) See(Vector2 corner)
        {
            var free = new Area(corner - RoomForHouses.Low, high - RoomForHouses.High);
            var share = built.Size / free.Size;
            var scale = 1 / MathF.Max(share.X, share.Y);
            var half = built.Size.Y * scale / 2;
            var middle = free.Centre with { Y = MathF.Max(0, free.Low.Y + half) };
            var size = here.Size / scale;
            var view = new Viewpoint(here.Spot + camera.WayPast(middle - (built.Centre * scale), size), size);
            return (view, middle.Y - half + RoomForHouses.Low.Y);
        }
    }

    /// <summary>The middles of all houses, and the corners of the mines that belong to them.</summary>
    private static IEnumerable<Vector3> FindBuilt()
    {
        foreach (var house in Host.Current.Scene.ListOf<IUpgradedBuilding>().Running())
        {
            yield return house.SceneObject.WorldPosition;

            if (Building.Of(house.Group) is { Line: { } line } building && building == line.Mine)
            {
                var (middle, size) = SiteLine.Of(line).Ground;
                yield return SiteMap.Origin + middle - (size / 2);
                yield return SiteMap.Origin + middle + (size / 2);
            }
        }
    }
}

using Engine.Contacts;
using Engine.Picture;
using Shaftwell.Cameras;

namespace Shaftwell.Scene;

/// <summary>
/// Lets houses and all else that stands there duck if they hide what the view shows: who has bought a lorry wants to see that, and no chimney.
/// They are down before a vehicle comes behind them, and stay there until the view goes on.
/// </summary>
internal sealed class Ducking : Component, IUpdate
{
    private const float Lowest = 0.16f;
    private const double SecondsDown = 0.2;
    private const double SecondsUp = 0.5;

    /// <summary>Nothing is so high that it would hide what is farther away, even if that drives on for a while.</summary>
    private const float Reach = 50;

    /// <summary>A slow machine looks with each of its frames.</summary>
    private const double SecondsBetweenLooks = 0.06;

    /// <summary>It drives on while they duck, and may race.</summary>
    private static readonly double[] Moments = [0, 0.3, 0.6];

    /// <summary>The player looks at so many points of the thing, from one side to the other and from its foot to its top.</summary>
    private const int PointsToEachSide = 5;

    /// <summary>Whatever hides less of these points may stand.</summary>
    private const int MostHidden = 1;

    private SceneObject? subject;
    private Extent extent;

    /// <summary>Whoever could hide it, and all that is seen of him.</summary>
    private List<(Bounce House, List<Model> Parts)> neighbours = [];

    private List<Bounce> down = [];

    private double lookTime;

    public void Update()
    {
        // While a film is shown, nobody sees the site.
        var (shown, now) = (Camera.Main == null ? null : CameraPilot.I?.Subject, Host.Current.Clock.Time);

        if (shown != subject)
        {
            subject = shown;
            LookAround();
        }
        else if (neighbours.Count > 0 && now >= lookTime + SecondsBetweenLooks)
        {
            lookTime = now;
            Duck([.. FindHiding()]);
        }
    }

    private static Animation Crouch(Bounce house, float height, double seconds, Ease ease) =>
        house.Animate("crouch", () => house.Crouch, crouch => house.Crouch = crouch, height).Over(seconds).With(ease);

    private static bool IsBeside(SceneObject house, SceneObject thing) =>
        !house.IsAtOrAbove(thing) && !thing.IsAtOrAbove(house) && Vector3.Distance(house.WorldPosition, thing.WorldPosition) < Reach;

    private void Duck(List<Bounce> hiding)
    {
        foreach (var house in hiding)
        {
            var way = Crouch(house, Lowest, SecondsDown, Ease.OutQuad);

            // The view of a slow machine is there with this frame or the next one, and that comes late.
            if (Host.Current.Clock.Delta >= SecondsDown / 2)
            {
                way.Complete();
                house.Update();
            }
        }

        down.AddRange(hiding);
    }

    private void LookAround()
    {
        var before = down.FindAll(static house => house.IsAlive());
        down = [];
        neighbours = [];

        if (subject?.Get<IImproved>() is { } thing)
        {
            extent = Extent.Of(thing);
            neighbours =
            [
                .. from house in Host.Current.Scene.All<Bounce>()
                   where IsBeside(house.SceneObject, subject)
                   let parts = house.SceneObject.GetAllBelow<Model>()

                   // Whoever drives is soon out of the way, and would look odd elsewhere.
                   where parts.Exists(static part => part.IsStanding)
                   select (house, parts),
            ];

            // Whoever would hide this one as well needs not get up.
            before.ForEach(static house => house.Rest());
            Duck([.. FindHiding()]);
            before.ForEach(static house => house.Update());
        }

        before.Except(down).ToList().ForEach(static house => Crouch(house, 1, SecondsUp, Ease.OutBack));
    }

    private IEnumerable<Bounce> FindHiding()
    {
        var moments = Array.ConvertAll(Moments, FindLooks);
        return from neighbour in neighbours
               where !down.Contains(neighbour.House)
               where Array.Exists(moments, looks =>
                   neighbour.Parts.SelectMany(part => part.Block(looks)).Distinct().Skip(MostHidden).Any())
               select neighbour.House;
    }

    /// <summary>From the player's eye to what he would see of the thing in a moment.</summary>
    private List<(Ray Ray, float Distance)> FindLooks(double seconds)
    {
        var camera = Camera.Main!;
        var (foot, top) = extent.At(subject!.Get<IImproved>()!.PlaceIn(seconds));
        var looks = new List<(Ray, float)>();

        for (var i = 0; i < PointsToEachSide * PointsToEachSide; i++)
        {
            var (right, up) = ((0.5f + (i % PointsToEachSide)) / PointsToEachSide, (0.5f + (i / PointsToEachSide)) / PointsToEachSide);
            var point = Vector3.Lerp(foot, top, up) with { X = float.Lerp(foot.X, top.X, right) };
            var ray = camera.RayThrough(camera.ToScreen(point));
            looks.Add((ray, Vector3.Distance(ray.Origin, point)));
        }

        return looks;
    }
}

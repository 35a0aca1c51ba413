using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the whole site rejoice with the player, from the reason for it, or from the middle of what he sees, to its edges: machines and
/// houses leap, vehicles hoot, workers hop, and stars burst over houses and pits.
/// </summary>
public static class SiteJoy
{
    private const double SecondsToSpread = 1.3;

    /// <summary>Until the last stars have gone out.</summary>
    private const double SecondsOfStars = 1.2;

    /// <summary>While joy still spreads, only something new lets more of it begin: all would leap twice.</summary>
    /// <param name="part">Of the canvas, where the player sees the site; by default all of it.</param>
    /// <param name="reason">Something new. It is the first to leap, and higher than all others, so that the player looks there.</param>
    public static void Begin(Area? part = null, IImproved? reason = null)
    {
        if (reason != null || !Host.Current.Scene.All<Stars>().Any(static stars => stars.AreSpreading))
        {
            Host.Current.Routines.Start(Spread(part ?? FreeCanvas.Whole, reason));
        }
    }

    /// <summary>Lets a single thing leap for joy.</summary>
    /// <param name="thing">The thing.</param>
    /// <param name="stars">Gets those that burst out of it.</param>
    /// <param name="feast">How high it leaps.</param>
    /// <returns>Whether there are any: vehicles have none, and none cover something new but its own.</returns>
    public static bool Greet(IImproved thing, SceneObject stars, Feast feast = Feast.Large)
    {
        thing.Rejoice(feast);

        // Some machines come only with the first purchase for them, and until then nothing is to be seen in their place.
        if (thing is not (UpgradedBuilding or MachinesJoy)
            || (feast < Feast.Huge && HUDNewsView.IsSeenNear(thing.Top))
            || Extent.Of(thing) == default)
        {
            return false;
        }

        var burst = new Cheer();
        stars.Add(burst);

        // However high it leaps: coins fly only out of what earns them.
        burst.Begin(thing, Feast.Large);
        return true;
    }

    private static IEnumerator<Wait> Spread(Area part, IImproved? reason)
    {
        var clock = Host.Current.Clock;
        var begin = clock.Time;
        var things = ListSeen(part, reason);
        var stars = new Stars();
        Host.Current.Scene.Add(stars);

        foreach (var worker in Host.Current.Scene.All<Worker>())
        {
            worker.Hop();
        }

        foreach (var (i, thing) in things.Index())
        {
            // Where frames take long, several have their turn in the same one.
            if (begin + (SecondsToSpread * i / things.Count) is var turn && turn > clock.Time)
            {
                yield return Wait.Seconds(turn - clock.Time);
            }

            Greet(thing, stars, thing == reason ? Feast.Huge : Feast.Large);
        }

        stars.AreSpreading = false;
        yield return Wait.Seconds(SecondsOfStars);
        stars.Destroy();
    }

    private static List<IImproved> ListSeen(Area part, IImproved? reason) => Camera.Main is not { } camera
        ? []
        :
        [
            .. from thing in Host.Current.Scene.AllRunning<IImproved>()
               let place = Host.Current.Canvas.FromWorld(thing.Top, camera)
               where part.Covers(place)
               let begin = reason is null ? part.Centre : Host.Current.Canvas.FromWorld(reason.Top, camera)
               orderby Vector2.DistanceSquared(place, begin)
               select thing,
        ];

    private sealed class Stars() : SceneObject("Joy")
    {
        /// <summary>Whether more of them are still to come.</summary>
        public bool AreSpreading { get; set; } = true;
    }
}

using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Before the road to the next rank comes, the player passes from near all that he has built. It rejoices with him while he reads what it
/// earned in the end. Then all of it leaves before his eyes. A tap leads on. The next time he goes another way, and reads something else.
/// The first rank takes a few purchases only: they get a glance and a friendly word.
/// </summary>
internal static class Farewell
{
    /// <summary>At the end of the tour, when the whole site rejoices.</summary>
    private const double SecondsToEnjoy = 1.5;

    private const double SecondsToFade = 0.3;

    /// <summary>The keys of what he reads, one rank after the other.</summary>
    private static readonly string[] Words = ["rank_up_farewell", "rank_up_farewell_best", "rank_up_farewell_far"];

    /// <param name="income">What the site earns.</param>
    /// <param name="rank">The one that he leaves.</param>
    public static IEnumerator<Wait> Take(SoftCurrencyIncomeModel income, int rank)
    {
        if (CameraPilot.I is not { } camera)
        {
            yield break;
        }

        var isFirst = rank == 0;
        var turn = rank % Words.Length;
        var tour = isFirst ? GrandTour.Glance(camera) : new GrandTour(camera, turn);
        tour.Begin();
        var hasTapped = false;
        yield return Wait.Seconds(GrandTour.SecondsToBegin, unless: HasTapped);

        if (hasTapped)
        {
            yield break;
        }

        var sum = new ProudIncome(income.TotalPerMinute, Localization.GetTranslation(isFirst ? "rank_up_farewell_first" : Words[turn]));
        var joy = new SceneObject("Joy") { new TourJoy() };
        var layer = new CanvasLayer("Farewell") { Order = WindowStage.WindowOrder - 1, LetsTapsThrough = true, Content = { sum } };
        layer.Add(joy);

        // Arrows and plates speak of what he leaves.
        layer.Add(new Element { Anchor = Anchor.Fill, LetsTapsThrough = true, Content = { new TakesRoom(SignRank.News) } });
        Host.Current.Scene.Add(layer);
        layer.Sequence().Wait(tour.Seconds + SecondsToEnjoy + Departure.Seconds + PrestigeMapView.FadeDuration).Then(layer.Destroy);
        yield return Wait.Until(() =>
        {
            // It climbs from the first moment, while the view has hardly set off.
            sum.Show(MathF.Sqrt(tour.Share));
            return tour.Share >= 1 || HasTapped();
        });

        if (tour.Share >= 1)
        {
            sum.Rejoice(hasPaper: !isFirst);
            SiteJoy.Begin();
            yield return Wait.Seconds(SecondsToEnjoy, unless: HasTapped);
        }

        joy.Destroy();
        sum.AnimateAlpha(0).Over(SecondsToFade);
        Departure.Begin();
        yield return Wait.Seconds(Departure.Seconds);

        bool HasTapped() => hasTapped |= Host.Current.Input.HasTapped;
    }
}

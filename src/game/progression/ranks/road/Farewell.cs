using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// Before the road to the next rank comes, the player sees from above all that he has built, how it rejoices with him, and what it earned
/// in the end. He may enjoy it in peace: words come when the view has come to rest.
/// </summary>
internal static class Farewell
{
    private const double SecondsToRise = 0.6;

    /// <summary>As far as he does not tap to go on.</summary>
    private const double SecondsToEnjoy = 3.5;

    public static IEnumerator<Wait> Take(SoftCurrencyIncomeModel income)
    {
        var words = Vector2.Zero;

        if (CameraPilot.I is { } camera)
        {
            var view = GrandView.Of(camera);
            camera.Fly(Leg.Exactly(view.From, SecondsToRise, double.MaxValue));
            words = view.Words;
        }

        yield return Wait.Seconds(SecondsToRise);

        // Stars would hide what he looks at.
        Host.Current.Routines.Start(SiteJoy.Spread(hasStars: false));
        var name = PlaceName.Tell(
            $"{StringHelper.ToIdleFormat(income.TotalPerMinute)}/{Localization.GetTranslation("profit_per_min_text")}",
            Localization.GetTranslation("rank_up_farewell"),
            words,
            SecondsToEnjoy);
        var end = Host.Current.Clock.Time + SecondsToEnjoy;
        yield return Wait.Until(() => Host.Current.Clock.Time >= end || Host.Current.Input.HasTapped);
        name.Fade();
    }
}

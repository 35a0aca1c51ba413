using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// Before the road to the next rank comes, the player sees from above all that he has built, how it rejoices with him, and what it earned
/// in the end.
/// </summary>
internal static class Farewell
{
    /// <summary>Until the road comes, on which he has set out meanwhile.</summary>
    public const double Seconds = 1.3;

    /// <summary>He sees all of it for just as long.</summary>
    private const double SecondsToRise = 0.6;

    public static void Begin(SoftCurrencyIncomeModel income)
    {
        var words = Vector2.Zero;

        if (CameraPilot.I is { } camera)
        {
            var view = GrandView.Of(camera);
            camera.Fly(Leg.Exactly(view.From, SecondsToRise, double.MaxValue));
            words = view.Words;
        }

        // They would hide what he looks at.
        Host.Current.Routines.Start(SiteJoy.Spread(hasStars: false));
        PlaceName.Tell(
            $"{StringHelper.ToIdleFormat(income.TotalPerMinute)}/{Localization.GetTranslation("profit_per_min_text")}",
            Localization.GetTranslation("rank_up_farewell"),
            words);
    }
}

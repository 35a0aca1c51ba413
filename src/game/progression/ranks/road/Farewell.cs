using Engine;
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

    /// <summary>The view still rises when the road covers it.</summary>
    private const double SecondsToRise = 2;

    /// <summary>How much more he sees than from where the game begins.</summary>
    private const float Height = 1.35f;

    public static void Begin(SoftCurrencyIncomeModel income)
    {
        if (CameraPilot.I is { } camera)
        {
            var above = camera.Home with { Size = Height * camera.Home.Size };
            camera.Fly(new(above, SecondsToRise), new(above, double.MaxValue));
        }

        Host.Current.Routines.Start(SiteJoy.Spread());
        PlaceName.Tell(
            $"{StringHelper.ToIdleFormat(income.TotalPerMinute)}/{Localization.GetTranslation("profit_per_min_text")}",
            Localization.GetTranslation("rank_up_farewell"));
    }
}

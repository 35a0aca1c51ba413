using System.Numerics;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Motion;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Turns the window to the best purchase for a finger that taps its way there, and keeps that from buying what has come to lie below
/// it meanwhile.
/// </summary>
/// <param name="window">Sells there.</param>
/// <param name="list">Its rows.</param>
internal sealed class ArrowFollower(TierWindowView window, UpgradeList list) : View
{
    private const double SpringSeconds = 0.25;

    /// <summary>Whoever taps on in one place moves no further.</summary>
    private const float Reach = 60;

    /// <summary>Nor does he make longer pauses.</summary>
    private const double Pause = 1;

    private Animation? spring;

    /// <summary>Where he has tapped his way here, and when last.</summary>
    private (Vector2 Place, double Time)? tapped;

    /// <summary>Whether he has had the time to see what is new.</summary>
    public bool IsSettled => spring is null or { IsOver: true };

    public void Show(Tip aim, Pointer finger)
    {
        tapped = (PlaceOf(finger), Host.Current.Clock.Time);
        window.Show(aim.Building);
        SoundManager.Instance?.PlaySound(Sounds.Click);

        if (list.Find(aim.Unit) is { } row)
        {
            Present(row);
        }
    }

    /// <summary>Lets something new spring up below his finger.</summary>
    public void Present(Element news) =>
        spring = news.AnimateScale(1).From(new Vector3(0.9f)).Over(SpringSeconds).With(Ease.OutBack);

    /// <summary>
    /// Whether he can mean a price below his finger. If he only taps on where he was, he is shown the best one instead of what brings
    /// nothing.
    /// </summary>
    public bool IsMeant(UpgradeRow row, Pointer finger)
    {
        var now = Host.Current.Clock.Time;

        if (row.Button.IsHelpful
            || tapped is not var (place, last)
            || now > last + Pause
            || Vector2.Distance(place, PlaceOf(finger)) > Reach)
        {
            tapped = null;
            return IsSettled;
        }

        tapped = (place, now);
        window.PointOutBest();
        return false;
    }

    private static Vector2 PlaceOf(Pointer finger) => Host.Current.Canvas.FromScreen(finger.Position);
}

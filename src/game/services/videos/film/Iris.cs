using Shaftwell.Ui;

namespace Shaftwell.Services;

/// <summary>The dark around a round hole, in which one picture disappears and out of which the next one comes.</summary>
internal sealed class Iris : InvertMask
{
    public Iris()
    {
        Anchor = Anchor.Fill;
        Tint = Inks.Ink;
        HoleCentre = new Vector2(0, -180);
    }

    /// <summary>The radius of a hole that hides nothing.</summary>
    private static float WholeScreen => Host.Current.Canvas.Size.Length();

    /// <summary>A hole that is open would still be drawn over the whole screen.</summary>
    public Animation Open(double seconds) => MoveTo(WholeScreen, seconds, Ease.InQuad).Then(() => Active = false);

    public Animation Close(double seconds)
    {
        if (!Active)
        {
            Active = true;
            HoleRadius = WholeScreen;
        }

        return MoveTo(0, seconds, Ease.OutQuad);
    }

    private ValueAnimation<float> MoveTo(float radius, double seconds, Ease ease) =>
        this.Animate("hole", () => HoleRadius, value => HoleRadius = value, radius).Over(seconds).With(ease);
}

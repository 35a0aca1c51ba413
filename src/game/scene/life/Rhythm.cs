namespace Shaftwell.Scene;

/// <summary>Repeats a movement without end. Things that are alike don't move in step: their places set them apart.</summary>
/// <param name="period">Seconds until it begins again.</param>
internal abstract class Rhythm(float period) : Component, IUpdate
{
    /// <summary>Until its hurry has worn off.</summary>
    private const double SecondsToGain = 2.5;

    private double start;
    private double? rest;

    /// <summary>Seconds that it has gained on the clock by hurrying.</summary>
    private float lead;

    /// <summary>Where its object was at first.</summary>
    protected Vector3 Place { get; private set; }

    /// <summary>How its object was turned at first.</summary>
    protected Quaternion Turn { get; private set; }

    private float Share => (float)((Host.Current.Clock.Time + start + lead) % period / period);

    public void Update() => Move(Share);

    /// <summary>Goes on from another part of its movement.</summary>
    /// <param name="share">How much of the period lies before that, from 0 to 1.</param>
    public void GoTo(float share) => lead += period * (share - Share);

    /// <summary>Hurries: very fast at first, and then less and less.</summary>
    /// <param name="seconds">What it gains on the clock.</param>
    public void Gain(float seconds) =>
        this.Animate("lead", () => lead, value => lead = value, lead + seconds).Over(SecondsToGain).With(Ease.OutQuad);

    protected override void Wake()
    {
        Place = SceneObject.Position;
        Turn = SceneObject.Rotation;
        start = Math.Abs(SceneObject.WorldPosition.X + (1.7 * SceneObject.WorldPosition.Z)) % period;
    }

    protected override void SwitchedOn()
    {
        // Whatever rested goes on where it stopped.
        start -= Host.Current.Clock.Time - (rest ?? Host.Current.Clock.Time);
        start -= Math.Floor(start / period) * period;
        rest = null;
    }

    protected override void SwitchedOff() => rest = Host.Current.Clock.Time;

    /// <param name="share">How much of the period has gone by, from 0 to 1.</param>
    protected abstract void Move(float share);
}

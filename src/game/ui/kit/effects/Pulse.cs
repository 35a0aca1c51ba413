namespace Shaftwell.Ui;

/// <summary>Lets its object swell a little again and again, so that it is noticed.</summary>
public sealed class Pulse : Component
{
    private Animation? swelling;

    public float Largest { get; init; } = 1.04f;

    /// <summary>Seconds to its full size; as many back.</summary>
    public double SwellTime { get; init; } = 0.6;

    /// <summary>Seconds before the first time.</summary>
    public double Delay { get; init; }

    protected override void SwitchedOn() =>
        swelling = SceneObject.AnimateScale(Largest).After(Delay).Over(SwellTime).With(Ease.InOutQuad).BackAndForth();

    protected override void SwitchedOff()
    {
        swelling?.Stop();
        SceneObject.Scale = Vector3.One;
    }
}

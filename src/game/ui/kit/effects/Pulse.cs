namespace Shaftwell.Ui;

/// <summary>Lets its object swell or shrink a little again and again, so that it is noticed.</summary>
public sealed class Pulse : Component
{
    private Animation? swelling;

    /// <summary>That in the middle of each beat.</summary>
    public float Scale { get; init; } = 1.04f;

    /// <summary>Seconds until then; as many back.</summary>
    public double SwellTime { get; init; } = 0.6;

    /// <summary>Seconds before the first time.</summary>
    public double Delay { get; init; }

    protected override void SwitchedOn() =>
        swelling = SceneObject.AnimateScale(Scale).After(Delay).Over(SwellTime).With(Ease.InOutQuad).BackAndForth();

    protected override void SwitchedOff()
    {
        swelling?.Stop();
        SceneObject.Scale = Vector3.One;
    }
}

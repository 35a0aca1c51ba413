namespace Shaftwell.Attic;

/// <summary>Lets an element fade out and in again without end.</summary>
public sealed class UiAlphaAnimationView : Component
{
    public float AlphaFrom { get; init; } = 1;

    public float AlphaTo { get; init; }

    public double AlphaSpeedSeconds { get; init; } = 1;

    protected override void Start()
    {
        var element = (Element)SceneObject;
        element.Alpha = AlphaFrom;
        element.AnimateAlpha(AlphaTo).Over(AlphaSpeedSeconds).With(Ease.Linear).BackAndForth();
    }
}

namespace Shaftwell.Ui;

/// <summary>How a button moves when it is pressed.</summary>
public abstract class SWUIButtonAnimation
{
    public abstract void Apply(SWUIButton button);
}

/// <summary>Shrinks a little for as long as it is held.</summary>
public sealed class SWUIButtonTapScaleAnimation : SWUIButtonAnimation
{
    /// <summary>What shrinks, if not the whole button.</summary>
    public SceneObject? Target { get; init; }

    public float DownScale { get; init; } = 0.95f;

    public double AnimationDuration { get; init; } = 0.25;

    public Ease EaseDown { get; init; } = Ease.InOutQuad;

    public Ease EaseUp { get; init; } = Ease.InOutQuad;

    public override void Apply(SWUIButton button)
    {
        var target = Target ?? button.SceneObject;
        button.StateChanged.Add(state =>
        {
            var isDown = state == ControlState.Pressed;
            target.AnimateScale(isDown ? DownScale : 1).Over(AnimationDuration).With(isDown ? EaseDown : EaseUp);
        });
    }
}

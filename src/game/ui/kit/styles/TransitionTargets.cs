namespace Shaftwell.Ui;

/// <summary>What answers the states of a button in one and the same way.</summary>
public sealed class TransitionTargets(SWUITransitionStyle style)
{
    public SWUITransitionStyle Style { get; set; } = style;

    public List<Graphic> Graphics { get; } = [];

    public void Proceed(ControlState state, bool instant) =>
        Graphics.ForEach(graphic => Style.DoStateTransition(graphic, state, instant));
}

namespace Shaftwell.Tutorial;

/// <summary>
/// Lies in front of the whole game and takes every tap. Those in the hole are answered by what is seen there, and by
/// nothing else that may just pass behind it.
/// </summary>
public sealed class UnmaskRaycastFilterView : Element
{
    public UnmaskRaycastFilterView()
    {
        Anchor = Anchor.Fill;
        TakesTaps = true;
    }

    /// <summary>The hole through which taps may go, if they may.</summary>
    public TutorialUnmaskView? TargetUnmaskView { get; set; }

    protected override SceneObject? WhoAnswers(Vector2 canvasPoint) =>
        TargetUnmaskView is { Target: { IsActive: true } target } hole && hole.IsOver(canvasPoint) ? target : this;
}

namespace Shaftwell.Ui;

/// <content>Lets graphics show its states.</content>
public sealed partial class SWUIButton
{
    /// <summary>The graphics that show its states, by the way in which they do that.</summary>
    public List<TransitionTargets> TransitionTargets { get; } = [];

    /// <summary>Lets a graphic show its states.</summary>
    public void AddTransitionTargets(Graphic graphic, SWUITransitionStyle style)
    {
        var targets = TransitionTargets.Find(known => ReferenceEquals(known.Style, style));

        if (targets == null)
        {
            TransitionTargets.Add(targets = new TransitionTargets(style));
        }

        if (!targets.Graphics.Contains(graphic))
        {
            targets.Graphics.Add(graphic);
        }
    }

    public void RemoveTransitionTargets(Graphic graphic) =>
        TransitionTargets.ForEach(targets => targets.Graphics.Remove(graphic));

    /// <summary>Lets a graphic answer as another one does.</summary>
    public void SetSameStyleAsForTransitionTargets(Graphic known, Graphic added)
    {
        foreach (var targets in TransitionTargets.Where(targets => targets.Graphics.Contains(known)).ToList())
        {
            AddTransitionTargets(added, targets.Style);
        }
    }

    public bool IsGraphicInTransitionTargets(Graphic graphic) =>
        TransitionTargets.Exists(targets => targets.Graphics.Contains(graphic));

    /// <summary>Shows its present state at once.</summary>
    public void Validate() => DoStateTransition(instant: true);

    protected override void Show(ControlState state) => DoStateTransition(instant: false);

    /// <summary>Most things on which a button lies darken while they are held; those with a face sink instead.</summary>
    private void SetTransitionTargets()
    {
        if (SceneObject is Graphic graphic and not Pressable)
        {
            AddTransitionTargets(graphic, SWUISettings.Def.DefaultButtonTransitionStyle);
        }
    }

    private void DoStateTransition(bool instant)
    {
        if (SceneObject.IsActive)
        {
            TransitionTargets.ForEach(targets => targets.Proceed(State, instant));
        }
    }
}

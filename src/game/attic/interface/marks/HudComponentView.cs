using Wicker.Toolbox;
using Wicker.Views;

namespace Shaftwell.Attic;

/// <summary>A thing of the world that can have a mark. What it asks for before there is a canvas is not lost.</summary>
public abstract class HudComponentView : View
{
    private (IComponentView View, HudState State, Vector3 Position)? lastState;

    [Inject] public HudSignal HudSignal { get; set; } = null!;
    [Inject] public HudCanvasOnStartSignal HudCanvasOnStartSignal { get; set; } = null!;

    /// <summary>Where its mark stands, seen from here.</summary>
    public Vector3 HudOffset { get; init; }

    /// <summary>Whose mark place it uses, if not its own.</summary>
    public HudAnchor? HudAnchor { get; init; }

    public Vector3 HudPosition => HudAnchor?.HudPosition ?? Vector3.Transform(HudOffset, SceneObject.WorldMatrix);

    public abstract void Hud(HudState state);

    protected override void Start()
    {
        Follow(HudSignal, Remember);
        Follow(HudCanvasOnStartSignal, AskAgain);
    }

    private void Remember(IComponentView view, HudState state, Vector3 position)
    {
        if (ReferenceEquals(view, this))
        {
            lastState = (view, state, position);
        }
    }

    private void AskAgain()
    {
        HudSignal.Remove(Remember);
        HudCanvasOnStartSignal.Remove(AskAgain);

        if (lastState is var (view, state, position))
        {
            lastState = null;
            HudSignal.Dispatch(view, state, position);
        }
    }
}

/// <summary>The place of a mark.</summary>
public sealed class HudAnchor : Component
{
    public Vector3 HudOffset { get; init; }

    public Vector3 HudPosition => Vector3.Transform(HudOffset, SceneObject.WorldMatrix);
}

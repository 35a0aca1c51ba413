using System.Numerics;
using Engine;
using Engine.Scene;
using Shaftwell;
using Shaftwell.Tutorial;

namespace Player;

/// <summary>
/// Does what the guide asks for, with a finger on the screen: taps whatever ends the present step of a lesson, and what
/// helps on the way.
/// </summary>
public sealed class Pupil
{
    private readonly Host host;
    private ITutorialStep? step;
    private double nextTap;
    private bool isDown;
    private bool wasWild;

    public Pupil(Host host, GameRoot game)
    {
        using var scope = host.Enter();
        this.host = host;
        var tutorials = game.Get<TutorialService>();
        tutorials.OnTutorialStepEvent.Add((_, next) =>
        {
            step = next;
            nextTap = host.Clock.Time + SecondsToRead;
        });
        tutorials.OnTutorialStepDoneEvent.Add(() => step = null);
    }

    /// <summary>How long he looks at a new step before he taps, and how long at what his tap has done.</summary>
    public double SecondsToRead { get; init; } = 1.5;

    /// <summary>Places of the screen that he taps for fun, in turn with what he is asked to tap.</summary>
    public Func<Vector2>? WildPlace { get; init; }

    /// <summary>To be called once a frame.</summary>
    public void Act()
    {
        using var scope = host.Enter();

        if (isDown)
        {
            host.Input.TouchUp(0);
            isDown = false;
        }
        else if (step != null && host.Clock.Time >= nextTap && (wasWild || WildPlace == null))
        {
            wasWild = false;
            nextTap = host.Clock.Time + SecondsToRead;

            if (FindTarget(step) is { IsActive: true } target)
            {
                Press(host.MiddleOf(target));
            }
        }
        else if (WildPlace != null)
        {
            wasWild = true;
            Press(WildPlace());
        }
    }

    /// <summary>Puts the finger down; it is lifted in the next frame.</summary>
    private void Press(Vector2 place)
    {
        host.Input.TouchDown(0, place);
        isDown = true;
    }

    private SceneObject? FindTarget(ITutorialStep step) => step.ClickableDialog
        ? host.Scene.First<TutorialDialogView>()?.Panel
        : step.PointerSetup is { } pointer ? step.Items.GetValueOrDefault(pointer.TargetItemId)?.SceneObject : null;
}

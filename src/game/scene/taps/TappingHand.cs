using Engine.Input;
using Shaftwell.Cameras;

namespace Shaftwell.Scene;

/// <summary>Lets the mouse be a hand over whatever answers a tap, on the screen and on the site.</summary>
/// <param name="vehicles">Knows the things of the site that move.</param>
public sealed class TappingHand(ComponentClickDetector3D vehicles) : Component, IUpdate
{
    public UpdateOrder Order => UpdateOrder.Taps;

    public void Update()
    {
        // Whoever drags the land past a building does not want to tap it.
        if (!Host.Current.Input.IsHeld(Key.MouseLeft))
        {
            Host.Current.Pointers.IsOverAnswer = AnswersTap(Host.Current.Pointers.Pointed) || vehicles.IsOverTarget;
        }
    }

    /// <summary>Whether something there has an answer of its own.</summary>
    internal static bool AnswersTap(SceneObject? pointed)
    {
        for (var candidate = pointed; candidate != null; candidate = candidate.Parent)
        {
            foreach (var component in candidate.Components)
            {
                if (component is Control or IPointerClick or ITapped && component.IsRunning)
                {
                    return component is not Control { IsUsable: false } && !FillsScreen(candidate);
                }
            }
        }

        return false;
    }

    /// <summary>What can be tapped anywhere needs no hand that points at it.</summary>
    private static bool FillsScreen(SceneObject thing) =>
        thing is Element element && Vector2.Min(element.ActualSize, Host.Current.Canvas.Size) == Host.Current.Canvas.Size;
}

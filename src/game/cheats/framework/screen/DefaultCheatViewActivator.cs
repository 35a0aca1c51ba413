using Engine.Input;

namespace Shaftwell.Cheats;

/// <summary>The right mouse button or three fingers, held for a second.</summary>
public sealed class DefaultCheatViewActivator : CheatViewActivator
{
    private const float Delay = 1;
    private const int Fingers = 3;

    private float? timer;

    private static bool IsHeld => Host.Current.Input is var input
        && (input.IsHeld(Key.MouseRight) || input.Touches.Count >= Fingers);

    public override void Update()
    {
        if (!IsHeld)
        {
            timer = null;
        }
        else if (timer == null)
        {
            timer = Delay;
        }
        else if ((timer -= Host.Current.Clock.Delta) <= 0)
        {
            OnActivate.Raise();
        }
    }
}

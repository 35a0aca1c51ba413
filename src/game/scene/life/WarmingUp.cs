using Engine.Scene;
using Engine.Time;

namespace Shaftwell.Scene;

/// <summary>Lets a motor run now and then, so that it starts when it is needed.</summary>
internal sealed class WarmingUp(RotorMotor motor) : Component
{
    private const double Running = 14;
    private const double Resting = 40;

    protected override void Start() => StartRoutine(TakeTurns());

    private IEnumerator<Wait> TakeTurns()
    {
        while (true)
        {
            motor.TurnOn();
            yield return Wait.Seconds(Running);
            motor.TurnOff();
            yield return Wait.Seconds(Resting);
        }
    }
}

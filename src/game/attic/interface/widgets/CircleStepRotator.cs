namespace Shaftwell.Attic;

/// <summary>Turns its object by steps, like the hand of a clock in a hurry: something is being waited for.</summary>
public sealed class CircleStepRotator : Component
{
    private const double StepTime = 0.03;

    protected override void SwitchedOn() => StartRoutine(Turn());

    protected override void SwitchedOff() => StopRoutines();

    private IEnumerator<Wait> Turn()
    {
        while (true)
        {
            yield return Wait.Seconds(StepTime);
            SceneObject.Roll -= 30;
        }
    }
}

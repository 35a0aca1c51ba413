using Engine.Sound;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>Turns a rotor, which takes its time to speed up and to run down, and lets it be heard.</summary>
internal sealed class RotorMotor : Component, IUpdate
{
    private const float DegreesPerSecond = 900;
    private const float SecondsToFullSpeed = 1.5f;
    private const float SecondsToStandstill = 5;

    private SoundSource? sound;
    private float speed;
    private float angle;

    public bool IsOn { get; private set; }

    /// <param name="isInFlight">Whether it has turned for long when one begins to see it.</param>
    public void TurnOn(bool isInFlight)
    {
        IsOn = true;
        speed = isInFlight ? 1 : speed;
        sound ??= Sounds.Helicopter.Play(SceneObject);
    }

    public void TurnOff() => IsOn = false;

    public void Update()
    {
        if (speed == 0 && !IsOn)
        {
            return;
        }

        var delta = Host.Current.Clock.Delta;
        speed = Math.Clamp(speed + (IsOn ? delta / SecondsToFullSpeed : -delta / SecondsToStandstill), 0, 1);
        angle = (angle + (DegreesPerSecond * speed * delta)) % 360;
        SceneObject.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
        sound?.Volume = speed;
        sound?.Pitch = 0.6f + (0.4f * speed);

        if (speed == 0)
        {
            Hush();
        }
    }

    protected override void SwitchedOff() => Hush();

    private void Hush()
    {
        sound?.Stop();
        sound = null;
    }
}

namespace Shaftwell.Hud;

/// <summary>Coins that fall from above, each at its own speed and for its own time.</summary>
public sealed class UiCoinsRainParticleLinear() : UiCoinsRain(Count)
{
    private const int Count = 28;
    private const float LongestFall = 1.5f;

    private readonly (float Speed, float SecondsLeft)[] falls = new (float, float)[Count];

    protected override float Duration => LongestFall;

    private protected override void Launch(FlyingCoin coin, int index, int count)
    {
        // Neighbours begin at different heights, or they would fall as a line.
        var across = ((index + 0.5f) / count) - 0.5f;
        coin.Position = new Vector3(1000 * across, 300 + (90 * (index * 5 % 7)), 0);
        coin.Roll = RandomIn(0, 360);
        coin.SpinSpeed = RandomIn(0.8f, 1.2f);
        falls[index] = (RandomIn(400, 600), RandomIn(0.8f, LongestFall));
    }

    private protected override void Move(FlyingCoin coin, int index, float seconds)
    {
        ref var fall = ref falls[index];
        fall.SecondsLeft -= seconds;
        coin.Active = fall.SecondsLeft > 0;
        coin.Fly(-Vector2.UnitY * fall.Speed * seconds, seconds);
    }
}

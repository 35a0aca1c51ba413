namespace Shaftwell.Hud;

/// <summary>Coins that burst out of one place in all directions.</summary>
public sealed class UiCoinsRainParticleRadial() : UiCoinsRain(Count)
{
    private const int Count = 18;
    private const float LargestTurn = 3 * MathF.PI / 180;

    private readonly Vector2[] directions = new Vector2[Count];

    protected override float Duration => 1.5f;

    private protected override void Launch(FlyingCoin coin, int index, int count)
    {
        var (sin, cos) = MathF.SinCos(index * ((MathF.Tau / count) + RandomIn(0, LargestTurn)));
        directions[index] = new Vector2(-sin, cos + RandomIn(-1, 1));
        coin.Position = Vector3.Zero;
        coin.SpinSpeed = RandomIn(0.8f, 1.2f);
    }

    private protected override void Move(FlyingCoin coin, int index, float seconds) =>
        coin.Fly(directions[index] * RandomIn(400, 600) * seconds, seconds);
}

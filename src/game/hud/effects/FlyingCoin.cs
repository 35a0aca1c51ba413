using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>A coin that spins on its way.</summary>
internal sealed class FlyingCoin : Image
{
    private float turned;

    public FlyingCoin()
    {
        Sprite = Icons.Coin;
        Size = new Vector2(84);
    }

    /// <summary>How fast it spins; 1 is once in a second.</summary>
    public float SpinSpeed { get; set; } = 1;

    public void Fly(Vector2 way, float seconds)
    {
        Position += new Vector3(way, 0);
        turned += SpinSpeed * seconds * MathF.Tau;
        Scale = new Vector3(MathF.Max(0.15f, MathF.Abs(MathF.Cos(turned))), 1, 1);
    }
}

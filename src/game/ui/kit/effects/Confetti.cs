namespace Shaftwell.Ui;

/// <summary>Coloured paper that rains down.</summary>
public sealed class Confetti(int count, float speed = 1500, float weight = 1900) : FlyingPieces(count, speed, weight)
{
    private static readonly Colour[] Colours = [0xFFD23E, 0xFF5A5F, 0x3FC1FF, 0x67D94A, 0xB56BFF, 0xFFFFFF];

    public override float Seconds { get; init; } = 4;

    protected override Graphic MakePiece(int number) =>
        new Fill { Tint = Colours[number % Colours.Length], Size = new Vector2(44, 26), TakesTaps = false };

    protected override Vector3 ScaleAt(float time, float turn) => new(1, MathF.Cos(turn * 1.7f), 1);
}

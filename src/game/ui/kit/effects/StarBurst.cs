namespace Shaftwell.Ui;

/// <summary>Stars and the like. They grow on their way out, so that one sees what they burst from, and are soon gone.</summary>
public sealed class StarBurst(int count, float speed, float weight = 1900) : FlyingPieces(count, speed, weight)
{
    /// <summary>Pictures come in so many sizes, and each is painted once.</summary>
    private const int Sizes = 4;

    private const float SecondsToGrow = 0.2f;

    public Sprite Picture { get; init; } = Icons.Star;

    /// <summary>How large the largest one is. The smallest are half as large.</summary>
    public float PictureSize { get; init; } = 70;

    public override float Seconds { get; init; } = 0.8f;

    protected override Graphic MakePiece(int number) => new Image
    {
        Sprite = Picture, Size = new Vector2(PictureSize * (1 - (0.5f * (number % Sizes) / (Sizes - 1)))),
    };

    protected override Vector3 ScaleAt(float time, float turn) =>
        new(MathF.Min(time / SecondsToGrow, 1) * (1 - (time * time / (Seconds * Seconds))));
}

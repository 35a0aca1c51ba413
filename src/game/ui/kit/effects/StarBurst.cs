namespace Shaftwell.Ui;

/// <summary>Stars and the like, which are soon gone.</summary>
public sealed class StarBurst(int count, float speed, float weight = 1900) : FlyingPieces(count, speed, weight)
{
    /// <summary>Pictures come in so many sizes, and each is painted once.</summary>
    private const int Sizes = 4;

    public Sprite Picture { get; init; } = Icons.Star;

    /// <summary>How large the largest one is. The smallest are half as large.</summary>
    public float PictureSize { get; init; } = 70;

    public override float Seconds { get; init; } = 0.8f;

    protected override Graphic MakePiece(int number) => new Image
    {
        Sprite = Picture, Size = new Vector2(PictureSize * (1 - (0.5f * (number % Sizes) / (Sizes - 1)))),
    };

    protected override Vector3 ScaleAt(float time, float turn) => new(1 - (time * time / (Seconds * Seconds)));
}

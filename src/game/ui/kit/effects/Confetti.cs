namespace Shaftwell.Ui;

/// <summary>Coloured paper, or stars and the like, that burst out of something great and rain down.</summary>
/// <param name="count">How many pieces.</param>
/// <param name="isPaper">Without it they are pictures, which vanish soon.</param>
/// <param name="speed">Of the fastest ones, in units per second.</param>
/// <param name="weight">How soon they fall.</param>
public sealed class Confetti(int count, bool isPaper = true, float speed = 1500, float weight = 1900) : Element
{
    private const float Drag = 1.1f;
    private const float Seconds = 4;

    /// <summary>Pictures come in so many sizes, and each is painted once.</summary>
    private const int Sizes = 4;

    private static readonly Colour[] Colours = [0xFFD23E, 0xFF5A5F, 0x3FC1FF, 0x67D94A, 0xB56BFF, 0xFFFFFF];

    /// <summary>What bursts, if not paper.</summary>
    public Sprite Picture { get; init; } = Icons.Star;

    /// <summary>How large the largest picture is. The smallest are half as large.</summary>
    public float PictureSize { get; init; } = 70;

    /// <summary>How far from its middle it begins, to leave free what is there.</summary>
    public float Radius { get; set; }

    public void Burst()
    {
        var random = Host.Current.Random;
        DestroyChildren();

        // What it leaves free nothing flies across.
        var lift = new Vector2(0, Radius > 0 ? 0 : speed * 0.35f);

        for (var i = 0; i < count; i++)
        {
            Graphic look = isPaper
                ? new Fill { Tint = Colours[i % Colours.Length], Size = new Vector2(44, 26), TakesTaps = false }
                : new Image { Sprite = Picture, Size = new Vector2(PictureSize * (1 - (0.5f * (i % Sizes) / (Sizes - 1)))) };
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var start = speed * (0.35f + (0.65f * random.NextSingle())) * 0.7f * new Vector2(sin, cos);
            look.Offset = Radius * new Vector2(sin, cos);
            look.Add(new Piece(start + lift, 3 + (random.NextSingle() * 6), weight, !isPaper));
            Add(look);
        }
    }

    private sealed class Piece(Vector2 speed, float spin, float weight, bool shrinks) : Component, IUpdate
    {
        private const float StarSeconds = 0.8f;

        private float time;

        public void Update()
        {
            var seconds = Host.Current.Clock.Delta;
            time += seconds;

            if (time > (shrinks ? StarSeconds : Seconds))
            {
                SceneObject.Destroy();
                return;
            }

            speed = (speed - new Vector2(0, weight * seconds)) * MathF.Exp(-Drag * seconds);
            var piece = (Element)SceneObject;
            piece.Offset += speed * seconds;
            piece.Roll = float.RadiansToDegrees(time * spin);
            piece.Scale = shrinks
                ? new Vector3(1 - (time * time / (StarSeconds * StarSeconds)))
                : new Vector3(1, MathF.Cos(time * spin * 1.7f), 1);
        }
    }
}

namespace Shaftwell.Ui;

/// <summary>Pieces that burst out of something great, turn in the air and fall.</summary>
/// <param name="count">How many.</param>
/// <param name="speed">Of the fastest ones, in units per second.</param>
/// <param name="weight">How soon they fall.</param>
public abstract class FlyingPieces(int count, float speed, float weight) : Element
{
    private const float Drag = 1.1f;

    /// <summary>They grow on their way out: at first all lie in one heap, which would hide what they burst from.</summary>
    private const float SecondsToGrow = 0.2f;

    /// <summary>How far from its middle it begins, to leave free what is there.</summary>
    public float Radius { get; set; }

    /// <summary>A piece is gone after so long.</summary>
    public abstract float Seconds { get; init; }

    public void Burst()
    {
        DestroyChildren();
        BurstMore();
    }

    /// <summary>The same beside those that still fly.</summary>
    public void BurstMore()
    {
        var random = Host.Current.Random;

        // What it leaves free nothing flies across.
        var lift = new Vector2(0, Radius > 0 ? 0 : speed * 0.35f);

        for (var i = 0; i < count; i++)
        {
            var piece = MakePiece(i);
            var (sin, cos) = MathF.SinCos((i + random.NextSingle()) * MathF.Tau / count);
            var start = speed * (0.35f + (0.65f * random.NextSingle())) * 0.7f * new Vector2(sin, cos);
            piece.Offset = Radius * new Vector2(sin, cos);
            piece.Scale = Vector3.Zero;
            piece.Add(new Flight(this, start + lift, 3 + (random.NextSingle() * 6), weight));
            Add(piece);
        }
    }

    protected abstract Graphic MakePiece(int number);

    /// <param name="time">The seconds since the burst.</param>
    /// <param name="turn">How far the piece has turned by then.</param>
    protected abstract Vector3 ScaleAt(float time, float turn);

    private sealed class Flight(FlyingPieces pieces, Vector2 speed, float spin, float weight) : Component, IUpdate
    {
        private float time;

        public void Update()
        {
            var seconds = Host.Current.Clock.Delta;
            time += seconds;

            if (time > pieces.Seconds)
            {
                SceneObject.Destroy();
                return;
            }

            speed = (speed - new Vector2(0, weight * seconds)) * MathF.Exp(-Drag * seconds);
            var piece = (Element)SceneObject;
            piece.Offset += speed * seconds;
            piece.Roll = float.RadiansToDegrees(time * spin);
            piece.Scale = MathF.Min(1, time / SecondsToGrow) * pieces.ScaleAt(time, time * spin);
        }
    }
}

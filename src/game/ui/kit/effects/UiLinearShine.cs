using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A light that sweeps over its element again and again: this is the one to press.</summary>
public sealed class UiLinearShine : Component, IUpdate
{
    private const float Pause = 1.8f;
    private const float SweepTime = 0.7f;

    private readonly Graphic light = new() { Look = new LightLook(), Anchor = Anchor.AlongLeft, Blend = Blend.Add };
    private readonly Element window;
    private double began;

    public UiLinearShine() => window = new Element
    {
        Anchor = Anchor.Fill, Inset = Margin, ClipsChildren = true, LetsTapsThrough = true, IsInLayout = false, Active = false,
        Content = { light },
    };

    /// <summary>How far the light stays away from the edges of its element.</summary>
    public Edges Margin
    {
        get;
        init
        {
            field = value;
            window.Inset = value;
        }
    } = new(8, 4, 8, 16);

    /// <summary>A picture that is there only while it shines.</summary>
    public Graphic? TargetImage { get; init; }

    /// <summary>Whether the light sweeps over it only once, since something has happened to it.</summary>
    public bool IsSingle { get; init; }

    /// <summary>Begins the shine anew, or ends it.</summary>
    public bool Play
    {
        get => window.Active;
        set
        {
            began = Host.Current.Clock.Time;
            window.Active = value;
            TargetImage?.Active = value;
        }
    }

    public void Update()
    {
        if (Play)
        {
            var round = (float)((Host.Current.Clock.Time - began) % (Pause + SweepTime));
            var share = MathF.Min(1, round / SweepTime);
            var width = window.ActualSize.Y * 1.3f;
            light.Width = width;
            light.Offset = new Vector2(float.Lerp(-width / 2, window.ActualSize.X - (width / 2), share), 0);

            // It comes and goes softly, for the edges of its element are round.
            light.Alpha = MathF.Sin(share * MathF.PI);

            if (IsSingle && share == 1)
            {
                Play = false;
            }
        }
    }

    protected override void Wake() => SceneObject.Add(window);

    /// <summary>A soft, slanting band.</summary>
    private sealed record LightLook : Look
    {
        public override float Detail => 0.5f;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var slant = size.Height * 0.4f;
            var width = size.Width - slant;
            using var shader = SKShader.CreateLinearGradient(
                SKPoint.Empty,
                new SKPoint(width, 0),
                [SKColors.Transparent, SKColors.White.WithAlpha(120), SKColors.Transparent],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.Translate(slant, 0);
            canvas.Skew(-slant / size.Height, 0);
            canvas.DrawRect(SKRect.Create(width, size.Height), paint);
        }
    }
}

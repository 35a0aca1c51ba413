namespace Shaftwell.Ui;

/// <summary>A bar whose value the player pulls with a knob.</summary>
public sealed class SlideBar : ProgressbarSliced
{
    /// <summary>How near the knob's middle comes to the ends.</summary>
    private const float End = 24;

    private readonly Graphic knob = new()
    {
        Look = Boxes.Button(Tones.White, 6, BoxLook.Round) with { Gloss = 0 },
        Anchor = Anchor.Left,
        Pivot = new Vector2(0.5f),
        Size = new Vector2(72),
    };

    public SlideBar()
    {
        TapMargin = new Edges(30, 44);
        GlideDuration = 0;
        Add(Control);
        Add(knob);
        Control.Changed.Add(_ => Show());
    }

    public Slider Control { get; } = new();

    protected override void SizeChanged() => Show();

    private void Show()
    {
        Value = Control.Value;
        knob.Offset = new Vector2(float.Lerp(End, ActualSize.X - End, Value), 0);
    }
}

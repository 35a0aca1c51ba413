using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>Shows how much of something is done, with a text on it if there is something to say.</summary>
public class Bar : Graphic
{
    private const double FlashDuration = 0.3;

    private readonly Graphic filling = new() { Anchor = Anchor.AlongLeft };
    private readonly Graphic flash = new() { Look = Boxes.Light, Anchor = Anchor.Fill, Active = false, TakesTaps = false };
    private readonly Label label = new() { Anchor = Anchor.Fill, Inset = new Edges(12, 0), Style = Letters.Caption };
    private Tone tone = Tones.Blue;
    private float value;

    public Bar()
    {
        Look = Boxes.Groove;
        Height = 34;
        filling.Look = Boxes.Filling(tone);
        Add(filling);
        Add(flash);
        Add(label);
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (this.value != value)
            {
                this.value = value;
                Refresh();
            }
        }
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public TextStyle Style
    {
        get => label.Style;
        set => label.Style = value;
    }

    public Tone Tone
    {
        get => tone;
        set
        {
            if (tone != value)
            {
                tone = value;
                filling.Look = Boxes.Filling(value);
            }
        }
    }

    /// <summary>Answers that something has changed. It lights up once after the other, however fast that goes on.</summary>
    public void Flash()
    {
        if (!flash.Active)
        {
            flash.Active = true;
            flash.Alpha = 0.9f;
            flash.AnimateAlpha(0).Over(FlashDuration).With(Ease.OutQuad).Then(() => flash.Active = false);
        }
    }

    protected override void SizeChanged() => Refresh();

    private void Refresh()
    {
        filling.Active = value > 0;

        // Never narrower than it is high, or its round ends would be squeezed.
        filling.Width = MathF.Max(ActualSize.X * Math.Clamp(value, 0, 1), ActualSize.Y);
    }
}

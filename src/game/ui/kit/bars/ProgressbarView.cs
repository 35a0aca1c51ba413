using Wicker.Tools;

namespace Shaftwell.Ui;

/// <summary>
/// Shows how much of something is done, with a text on it if there is something to say. What fills it glides to each new
/// value.
/// </summary>
public abstract class ProgressbarView : Graphic
{
    private const double FlashDuration = 0.3;

    /// <summary>One reads the text on it all the while: it has just changed.</summary>
    private const float FlashAlpha = 0.55f;

    private readonly Graphic flash = new() { Look = Boxes.Light, Anchor = Anchor.Fill, Active = false, TakesTaps = false };
    private readonly Label label = new() { Anchor = Anchor.Fill, Inset = new Edges(12, 0), Style = Letters.Caption };
    private float value;

    protected ProgressbarView()
    {
        Look = Boxes.Groove;
        Height = 34;
        Filling.Look = Boxes.Filling(Tone);
        Add(Filling);
        Add(flash);
        Add(label);
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            UpdateProgressText();

            if (GlideDuration > 0)
            {
                this.Animate("progress", () => Shown, Show, this.value).Over(GlideDuration);
            }
            else
            {
                Show(this.value);
            }
        }
    }

    /// <summary>How much of it the player sees filled: on its way to a new value it is still somewhere else.</summary>
    public float Shown { get; private set; }

    /// <summary>Seconds on the way to a new value.</summary>
    public double GlideDuration { get; init; } = 0.1;

    /// <summary>Whether its text is its value in percent.</summary>
    public bool IsPercentage { get; init; }

    /// <summary>Whether its text counts up to this number, such as "3 / 5". With 0 its owner writes what he likes.</summary>
    public int MaxValue { get; init; }

    public string ValueFormat { get; init; } = "{0:0} / {1:0}";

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
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Filling.Look = Boxes.Filling(value);
            }
        }
    } = Tones.Blue;

    protected Graphic Filling { get; } = new() { Anchor = Anchor.AlongLeft };

    /// <summary>Shows its value at once, since it tells of something else now.</summary>
    public void Complete()
    {
        this.StopAnimations(complete: true);
        Show(value);
    }

    /// <summary>Answers that something has changed. It lights up once after the other, however fast that goes on.</summary>
    public void Flash()
    {
        if (!flash.Active)
        {
            flash.Active = true;
            flash.Alpha = FlashAlpha;
            flash.AnimateAlpha(0).Over(FlashDuration).With(Ease.OutQuad).Then(() => flash.Active = false);
        }
    }

    /// <summary>Fills as much of it as is shown.</summary>
    protected abstract void UpdateFill();

    protected override void SizeChanged() => UpdateFill();

    private void Show(float shown)
    {
        Shown = shown;
        UpdateFill();
    }

    private void UpdateProgressText()
    {
        if (IsPercentage)
        {
            Text = Localization.GetTranslation("upgrade_build_progress", value * 100);
        }
        else if (MaxValue > 0)
        {
            Text = StringHelper.Fill(ValueFormat, value * MaxValue, MaxValue);
        }
    }
}

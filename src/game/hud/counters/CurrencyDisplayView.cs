using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Hud;

/// <summary>
/// Counts a counter to each new amount. Its icon swells with each coin that comes in, the more the quicker they come, and sinks
/// when the player pays.
/// </summary>
public sealed class CurrencyDisplayView(CounterPlate plate) : Component
{
    private const double CountDuration = 0.2;
    private const double SettleDuration = 0.25;
    private const double GrowDuration = 0.5;
    private const float Swell = 0.14f;
    private const float LargestSwell = 1.34f;
    private const float Dip = 0.86f;
    private const double LackDuration = 0.5;
    private const float LargeNote = 1.28f;
    private const double NoteDuration = 0.9;

    private readonly TextStyle usual = plate.Number.Style;
    private readonly float noteSize = plate.Note.Style.Size;
    private Animation? climb;
    private double target;
    private double shown;
    private double extra;

    /// <summary>Counts to an amount.</summary>
    public void UpdateCounter(double value)
    {
        this.Animate("counter", () => shown, Show, value).Over(CountDuration).With(Ease.OutQuad);

        if (value != target)
        {
            var scale = value > target ? MathF.Min(LargestSwell, plate.Icon.Scale.X + Swell) : Dip;
            plate.Icon.AnimateScale(1).From(new Vector3(scale)).Over(SettleDuration).With(Ease.OutQuad);
        }

        target = value;
    }

    /// <summary>Points at an amount that is too small for what the player wants.</summary>
    public void ShowLack()
    {
        plate.ShakeSilently();
        plate.Number.StopAnimations();
        plate.Number.Style = usual with { Colour = Inks.Short, Foot = null };
        plate.Number.Sequence().Wait(LackDuration).Then(() => plate.Number.Style = usual);
    }

    /// <summary>Writes the second line, which swells and climbs when it grows.</summary>
    /// <param name="value">The new amount.</param>
    /// <param name="format">Has a place for it.</param>
    public void UpdateExtraCounter(double value, string format)
    {
        var grows = value > extra && plate.Note.Text.Length > 0;
        this.Animate("extra", () => extra, amount => ShowExtra(amount, format), value).Over(grows ? GrowDuration : 0);

        if (grows)
        {
            SwellNote();
        }
    }

    /// <summary>Lets the second line climb from nothing to its next amount.</summary>
    public void CountExtraAnew() => extra = 0;

    /// <summary>It is larger for as long as one needs to read it, so that nobody misses how it climbs.</summary>
    private void SwellNote()
    {
        SetNoteSize(LargeNote * noteSize);
        plate.Note.Jump(1.1f, 0.1);
        climb?.Stop();
        climb = plate.Sequence().Wait(NoteDuration).Then(() => SetNoteSize(noteSize));
    }

    private void SetNoteSize(float size) => plate.Note.Style = plate.Note.Style with { Size = size };

    private void Show(double amount)
    {
        shown = amount;
        plate.Number.Text = StringHelper.ToIdleFormat(amount);
    }

    private void ShowExtra(double amount, string format)
    {
        extra = amount;
        plate.Note.Text = string.Format(format, StringHelper.ToIdleFormat(amount));
    }
}

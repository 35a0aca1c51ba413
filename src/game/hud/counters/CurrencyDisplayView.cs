using Engine.Motion;
using Engine.Scene;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Hud;

/// <summary>Counts a counter to each new amount and lets its icon jump.</summary>
public sealed class CurrencyDisplayView(CounterPlate plate) : Component
{
    private const double CountDuration = 0.2;
    private const double JumpDuration = 0.1;
    private const double GrowDuration = 0.5;

    private double shown;
    private double extra;

    /// <summary>Counts to an amount.</summary>
    /// <param name="value">The new amount.</param>
    /// <param name="format">Has a place for the amount, if there is more to write.</param>
    public void UpdateCounter(double value, string format = "{0}")
    {
        this.Animate("counter", () => shown, amount => Show(amount, format), value)
            .Over(CountDuration)
            .With(Ease.InOutCirc);
        plate.Icon.Jump(1.1f, JumpDuration);
    }

    /// <summary>Writes the second line, which jumps and climbs when it grows.</summary>
    public void UpdateExtraCounter(double value, string format = "{0}")
    {
        var grows = value > extra && extra > 0;
        this.Animate("extra", () => extra, amount => ShowExtra(amount, format), value).Over(grows ? GrowDuration : 0);

        if (grows)
        {
            plate.Note.Jump(1.3f, GrowDuration / 2).With(Ease.OutBounce);
        }
    }

    private static string Write(double value, string format) =>
        string.Format(format, StringHelper.ToIdleFormat(value));

    private void Show(double amount, string format)
    {
        shown = amount;
        plate.Number.Text = Write(amount, format);
    }

    private void ShowExtra(double amount, string format)
    {
        extra = amount;
        plate.Note.Text = Write(amount, format);
    }
}

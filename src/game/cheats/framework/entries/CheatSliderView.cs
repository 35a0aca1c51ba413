using System.Globalization;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Pulls a value from 0 to 1.</summary>
public sealed class CheatSliderView : CheatEntryView
{
    private readonly SlideBar slider = new() { Size = new Vector2(480, 40) };

    public CheatSliderView() => Card.Add(slider);

    public override void Initialize(CheatMethodReference reference)
    {
        base.Initialize(reference);
        slider.Control.Changed.Add(value => reference.Execute(value));
    }

    protected override void Refresh()
    {
        if (CheatReference.Getter is { } getter)
        {
            slider.Control.Value = Convert.ToSingle(getter.Execute(), CultureInfo.InvariantCulture);
        }
        else
        {
            Journal.Error(
                $"Cheat slider {CheatReference.Name} (id {CheatReference.Id}) missing getter method dependency!");
        }
    }
}

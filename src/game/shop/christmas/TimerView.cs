using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Tells on a chip how long the Christmas look is cheaper.</summary>
public sealed class TimerView : View
{
    /// <summary>Whether it leaves out minutes as long as there are days.</summary>
    public bool IsAdaptive { get; init; }

    private Chip Chip => (Chip)SceneObject;

    public void SetTime(string time)
    {
        Chip.Text = time;
        Chip.Active = true;
    }

    public void Deactivate() => Chip.Active = false;
}

namespace Shaftwell.Ui;

/// <summary>Stands otherwise on a wide screen than on an upright one, and so is arranged anew whenever the screen changes.</summary>
public abstract class FittedElement : Element
{
    protected override void ActivityChanged()
    {
        base.ActivityChanged();

        if (IsActive)
        {
            Host.Current.Screen.Resized.Add(Arrange);
            Arrange();
        }
        else
        {
            Host.Current.Screen.Resized.Remove(Arrange);
        }
    }

    /// <summary>Puts everything where it belongs on the present screen.</summary>
    protected abstract void Arrange();
}

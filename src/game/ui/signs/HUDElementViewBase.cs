namespace Shaftwell.Ui;

/// <summary>A sign that floats over a place of the site. Whoever asked for it says what it shows.</summary>
public abstract class HUDElementViewBase : View
{
    /// <summary>How much of something is done, from 0 to 1. Most signs only keep it.</summary>
    public virtual float FillAmount { get; set; }

    public abstract void SetText(string text);

    /// <summary>Lets it float over another place.</summary>
    public void MoveTo(Vector3 place) => ((WorldPin)SceneObject).Spot = place;
}

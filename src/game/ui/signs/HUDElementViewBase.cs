using System.Numerics;
using Contexts.Views;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>A sign that floats over a place of the site. Whoever asked for it says what it shows.</summary>
public abstract class HUDElementViewBase : View
{
    private const double SecondsToLeave = 0.15;

    /// <summary>How much of something is done, from 0 to 1. Most signs only keep it.</summary>
    public virtual float FillAmount { get; set; }

    public abstract void SetText(string text);

    /// <summary>Goes at once, though the player may still read it.</summary>
    public virtual void Leave() => ((WorldPin)SceneObject).AnimateAlpha(0).Over(SecondsToLeave).Then(SceneObject.Destroy);

    /// <summary>Lets it float over another place.</summary>
    public void MoveTo(Vector3 place) => ((WorldPin)SceneObject).Spot = place;
}

using System.Numerics;
using Contexts.Views;

namespace Shaftwell.Ui;

/// <summary>Makes the small signs that float over places of the site.</summary>
public interface IHUDService
{
    /// <summary>A new sign over a place of the world; nothing for an id that nobody knows.</summary>
    HUDElementViewBase? GetElement(string elementId, Vector3 position);
}

/// <summary>A sign that floats over a place of the site.</summary>
public abstract class HUDElementViewBase : View
{
    /// <summary>How full its bar or ring is, from 0 to 1, for those that have one.</summary>
    public virtual float FillAmount { get; set; }

    public virtual void SetText(string text)
    {
    }
}

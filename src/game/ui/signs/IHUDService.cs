using System.Numerics;

namespace Shaftwell.Ui;

/// <summary>Makes the small signs that float over places of the site.</summary>
public interface IHUDService
{
    /// <summary>A new sign over a place of the world; nothing for an id that nobody knows.</summary>
    HUDElementViewBase? GetElement(string elementId, Vector3 position);
}

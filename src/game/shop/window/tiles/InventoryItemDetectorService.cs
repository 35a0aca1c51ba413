namespace Shaftwell.Shop;

/// <summary>Knows which goods the player sees just now, so that only what he has seen stops being new.</summary>
public sealed class InventoryItemDetectorService
{
    /// <summary>The part of the list that is seen.</summary>
    public Element? Viewport { get; set; }

    /// <summary>Raised when other goods may be seen than before.</summary>
    public Event RectDragged { get; } = new();

    public bool IsFullyVisibleFrom(Element item)
    {
        // A list that has just been filled does not know yet where everything lies.
        item.LayOut();
        return Viewport is { IsDestroyed: false } && Viewport.Covers(item);
    }
}

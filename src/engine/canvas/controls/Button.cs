using Engine.Events;
using Engine.Input;

namespace Engine.Canvas;

/// <summary>Does something when it is clicked.</summary>
public class Button : Control, IPointerClick
{
    public Button()
    {
    }

    public Button(Action clicked) => Clicked.Add(clicked);

    public Event Clicked { get; } = new();

    /// <inheritdoc/>
    public bool IsWary { get; set; }

    public void PointerClick(Pointer pointer) => Click();

    /// <summary>Does what a click of the player does.</summary>
    public virtual void Click()
    {
        if (IsUsable)
        {
            Clicked.Raise();
        }
    }
}

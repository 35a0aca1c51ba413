using Engine.Input;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Answers taps on a building. Only the mouse and the first finger count, and whoever drags the land does not tap.
/// </summary>
public class UpgradeColliderNotifier : Component, ITapped, IPointerDown, IPointerUp, IPointerExit, IDrag
{
    private bool isClickAllowed;

    /// <summary>The building.</summary>
    public required UpgradeGroups UpgradeGroup { get; init; }

    public Action<UpgradeGroups>? OnClickAction { get; set; }

    public Event OnClick { get; } = new();

    public void PointerDown(Pointer pointer) => isClickAllowed = pointer.IsPrimary;

    public void Drag(Pointer pointer) => ResetPointerStates();

    /// <summary>What hops away from under a resting finger, or is passed by a vehicle, is still meant.</summary>
    public void PointerExit(Pointer pointer) => isClickAllowed &=
        Vector2.Distance(pointer.Position, pointer.PressPosition) <= Host.Current.Pointers.DragThreshold;

    public void PointerUp(Pointer pointer)
    {
        isClickAllowed &= pointer.IsPrimary;

        if (isClickAllowed)
        {
            OnClickAction?.Invoke(UpgradeGroup);
            OnClick.Raise();
        }
    }

    public void ResetPointerStates() => isClickAllowed = false;
}

using Engine.Input;
using Engine.Picture;
using Wicker.Payloads;
using Wicker.Views;

namespace Shaftwell.Cameras;

/// <summary>
/// Taps what lies in the world, with nothing of the interface in front of it. The finger may slip as long as it stays on that, and a little
/// further after what drives on. A press anywhere else is a drag.
/// </summary>
public sealed class ComponentClickDetector3D : View, IUpdate
{
    /// <summary>How much further than elsewhere a finger may slip off, for it aims at what moves.</summary>
    private const float Chase = 3;

    private IComponentView? pressed;
    private Vector3 pressPlace;
    private bool isDragging;

    [Inject] public InputDragInitSignal InputDragInitSignal { get; set; } = null!;
    [Inject] public InputDragSignal InputDragSignal { get; set; } = null!;
    [Inject] public InputDragReleaseSignal InputDragReleaseSignal { get; set; } = null!;
    [Inject] public InputInitDragSwitchSignal InputInitDragSwitchSignal { get; set; } = null!;

    /// <summary>The layers on which things can be tapped.</summary>
    public string[] DetectionLayers { get; set; } = [];

    /// <summary>Finds what a press on open ground is meant for.</summary>
    public Func<IComponentView?> FindNear { private get; init; } = static () => null;

    /// <summary>Whether a press would find something now.</summary>
    public bool IsOverTarget => FindTarget() != null;

    public UpdateOrder Order => UpdateOrder.Taps;

    private static Vector3 Pointer => new(Host.Current.Input.MousePosition, 0);

    public void Update()
    {
        var input = Host.Current.Input;

        if (input.WasPressed(Key.MouseLeft))
        {
            Press();
        }
        else if (input.WasReleased(Key.MouseLeft))
        {
            Release();
        }
        else if (isDragging && input.IsHeld(Key.MouseLeft))
        {
            InputDragSignal.Dispatch(Pointer);
        }
    }

    protected override void Wake() => Follow(InputInitDragSwitchSignal, SwitchDrag);

    private void Press()
    {
        pressed = FindTarget() ?? FindNear();
        pressPlace = Pointer;
        isDragging = pressed == null;

        if (isDragging)
        {
            InputDragInitSignal.Dispatch(Pointer);
        }
    }

    private void Release()
    {
        var target = pressed;
        pressed = null;

        if (isDragging)
        {
            isDragging = false;
            InputDragReleaseSignal.Dispatch(Pointer);
        }
        else if (target is Component { IsRunning: true } && IsTapOn(target))
        {
            target.OnTap();
        }
    }

    private bool IsTapOn(IComponentView target) =>
        CameraState.I is not { WasMovingOrZoomingRecently: true }
        && (Vector3.Distance(Pointer, pressPlace) <= Chase * Host.Current.Pointers.DragThreshold || target == FindTarget());

    private void SwitchDrag(bool isOn) => isDragging = isOn;

    private IComponentView? FindTarget()
    {
        var pointed = UiDetector.Pointed ?? FindInWorld();
        return pointed?.GetAbove<IComponentView>() is { Interactable: true } target ? target : null;
    }

    private SceneObject? FindInWorld()
    {
        var ray = Camera.Main?.RayThrough(Host.Current.Input.MousePosition);
        return ray == null ? null : Host.Current.Contacts.Cast(ray.Value, DetectionLayers)?.Collider.SceneObject;
    }
}

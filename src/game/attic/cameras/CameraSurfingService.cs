using Engine.Picture;
using Wicker.Payloads;
using Wicker.Toolbox;

namespace Shaftwell.Attic;

/// <summary>
/// Lets the player drag a flat scene along. The mining site has a camera of its own, so that nobody asks for this one there.
/// </summary>
public sealed class CameraSurfingService(InputDragInitSignal inputDragInitSignal, InputDragSignal inputDragSignal)
    : ContextService
{
    /// <summary>Shorter moves wait until they add up to this.</summary>
    private const float ShortestMove = 0.05f;

    private CameraAreaViewPort viewPort = null!;
    private Vector3 lastPosition;

    [PostConstruct]
    public void Begin()
    {
        if (ContextView.GetBelow<CameraAreaViewPort>() is not { } found)
        {
            Journal.Warning(
                $"{nameof(CameraSurfingService)} is disabled. Undefined {nameof(CameraAreaViewPort)} in {ContextView.Name}. ");
            return;
        }

        viewPort = found;
        inputDragInitSignal.Add(position => lastPosition = position);
        inputDragSignal.Add(Drag);
    }

    private void Drag(Vector3 position)
    {
        var offset = InWorld(lastPosition) - InWorld(position);

        if (offset.Length() >= ShortestMove)
        {
            lastPosition = position;
            viewPort.ShiftFocus(offset);
        }
    }

    private static Vector3 InWorld(Vector3 position) => Camera.Main!.RayThrough(new Vector2(position.X, position.Y)).Origin;
}

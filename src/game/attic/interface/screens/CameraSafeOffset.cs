namespace Shaftwell.Attic;

/// <summary>Marks the upper edge of a safe panel, so that the camera shows its scene below that.</summary>
public sealed class CameraSafeOffset : Component
{
    protected override void SwitchedOn()
    {
        SafeArea.UpdateSafe.Add(Pass);
        Pass(default);
    }

    protected override void SwitchedOff() => SafeArea.UpdateSafe.Remove(Pass);

    private void Pass(ScreenArea area)
    {
        ((Element)SceneObject).LayOut();
        var place = SceneObject.WorldPosition;
        CameraAreaViewPort.TopMax = Host.Current.Canvas.ToScreen(new Vector2(place.X, place.Y)).Y;
    }
}

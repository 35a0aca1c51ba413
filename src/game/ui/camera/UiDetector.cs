using Engine;

namespace Shaftwell.Ui;

/// <summary>Tells whether the player points at the interface and not at the world.</summary>
public static class UiDetector
{
    public static bool IsPointerOverUiObject
    {
        get
        {
            var host = Host.Current;
            return host.Pointers.Find(host.Input.MousePosition, lowestOrder: 0) != null;
        }
    }
}

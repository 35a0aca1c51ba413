using Engine;
using Engine.Scene;

namespace Shaftwell.Cameras;

/// <summary>Tells whether the player points at the interface and not at the world.</summary>
public static class UiDetector
{
    /// <summary>The layer of signs over the site: one can drag and zoom the map by them as by what they stand on.</summary>
    public const string SignLayer = "Signs";

    /// <summary>The layer of everything else that is not the site.</summary>
    public const string InterfaceLayer = "UI";

    /// <summary>Whether the map has to leave the pointer to the interface.</summary>
    public static bool IsPointerOverUiObject => Find() is { Layer: not SignLayer };

    public static bool IsPointerOverAnything => Find() != null;

    private static SceneObject? Find()
    {
        var host = Host.Current;
        return host.Pointers.Find(host.Input.MousePosition, lowestOrder: 0);
    }
}

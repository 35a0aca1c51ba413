namespace Shaftwell.Cameras;

/// <summary>Tells whether the player points at the interface and not at the world.</summary>
public static class UiDetector
{
    /// <summary>The layer of signs over the site: one can drag and zoom the map by them as by what they stand on.</summary>
    public const string SignLayer = "Signs";

    /// <summary>Whether the map has to leave the pointer to the interface.</summary>
    public static bool IsPointerOverUiObject => Pointed is { Layer: not SignLayer };

    /// <summary>What the interface has under the pointer. It may answer for something of the world behind it.</summary>
    public static SceneObject? Pointed =>
        Host.Current.Pointers.Find(Host.Current.Input.MousePosition, lowestOrder: 0);
}

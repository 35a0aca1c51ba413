namespace Shaftwell.Ui;

/// <summary>Of each layer at most one window is open.</summary>
public enum WindowLayers
{
    None = 0,
    All = 1,
    Popup = 2,
    Window = 3,
    System = 4,
}

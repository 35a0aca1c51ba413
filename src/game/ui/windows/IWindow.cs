namespace Shaftwell.Ui;

/// <summary>A window that can be entered in the book.</summary>
public interface IWindow
{
    /// <summary>Makes the window's element with its view on it.</summary>
    static abstract Element Create();
}

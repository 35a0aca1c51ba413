namespace Shaftwell.Ui;

/// <summary>A window that is told something by whoever asks for it.</summary>
public interface IBaseOptionWindow
{
    WindowOptions? Options { get; set; }
}

namespace Shaftwell.Ui;

/// <inheritdoc cref="IBaseOptionWindow"/>
/// <remarks>The options come right after the window has woken: read them from its start on.</remarks>
public abstract class BaseOptionsWindow<T> : BaseWindow, IBaseOptionWindow
    where T : WindowOptions
{
    private T? options;

    /// <summary>What the window was told.</summary>
    protected T? GivenOptions => options;

    WindowOptions? IBaseOptionWindow.Options
    {
        get => options;
        set
        {
            if (value is not T given)
            {
                Journal.Warning($"Unexpected type of option. Expected {typeof(T).Name} Got {value?.GetType().Name}");
            }
            else if (options != null)
            {
                Journal.Warning("Warning! You mustn't rewrite the options");
            }
            else
            {
                options = given;
            }
        }
    }
}

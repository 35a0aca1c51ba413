using Contexts.Signals;

namespace Shaftwell.Ui;

/// <summary>Asks the window service for a window.</summary>
public sealed class OpenWindowSignal : Signal<OpenWindowRequest>
{
    /// <inheritdoc cref="OpenWindowRequest.For{TWindow}"/>
    public void Dispatch<TWindow>(
        QueueOptions queue = QueueOptions.None, WindowOptions? options = null, BaseOptions? wishes = null)
        where TWindow : BaseWindow => Dispatch(OpenWindowRequest.For<TWindow>(queue, options, wishes));
}

/// <summary>Closes the open window of a layer.</summary>
public sealed class CloseWindowSignal : Signal<WindowLayers>;

public sealed class CloseMultipleWindowsSignal : Signal<WindowLayers[]>;

/// <summary>Tells that a window has finished opening.</summary>
public sealed class HandleOpenWindowSignal : Signal<BaseWindow>;

/// <summary>Tells that a window has finished closing.</summary>
public sealed class HandleCloseWindowSignal : Signal<BaseWindow>;

/// <summary>
/// Blocks the listed windows, or with false all but them. Without a list every window may open again.
/// </summary>
public sealed class BlockWindowsSignal : Signal<IReadOnlyList<Type>?, bool>;

/// <summary>Something outside the game works for the player, such as a store: until it is done, no tap reaches the game.</summary>
public sealed class OutsideWorkSignal : Signal<bool>;

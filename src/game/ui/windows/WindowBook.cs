namespace Shaftwell.Ui;

/// <summary>All windows of the game: on which layer each opens, and how it is built.</summary>
public sealed class WindowBook
{
    private readonly Dictionary<Type, WindowTemplate> templates = [];

    public IReadOnlyCollection<Type> Types => templates.Keys;

    /// <summary>Enters a window.</summary>
    /// <param name="layer">Of each layer at most one window is open.</param>
    /// <param name="opensOften">Whether it is built once when the game has started, so that its first opening does not stall.</param>
    public void Add<TWindow>(WindowLayers layer, bool opensOften = false)
        where TWindow : BaseWindow, IWindow => templates[typeof(TWindow)] = new WindowTemplate(layer, TWindow.Create, opensOften);

    public WindowTemplate? Find(Type? type) => type == null ? null : templates.GetValueOrDefault(type);

    /// <summary>Builds the windows that are opened often once, so that their first opening does not stall.</summary>
    public IEnumerator<Wait> PrepareFrequentWindows()
    {
        yield return Wait.RealSeconds(1);

        foreach (var template in templates.Values.Where(static template => template.OpensOften))
        {
            template.Create();
            yield return Wait.EndOfFrame;
        }
    }
}

using Engine.Assets;

namespace Shaftwell.Attic;

/// <summary>
/// Shows one popup at a time by its id; others can wait. It comes from TarnwickCore, the library that the maker's games
/// share.
/// </summary>
public class PopupWindowManager : Component
{
    /// <summary>What is still to be shown: gets the id of the popup that was there before, and gives the new one.</summary>
    private readonly List<Func<string, IPopupWindow?>> queue = [];
    private readonly Dictionary<string, Template> prefabs = [];
    private readonly HashSet<string> unblocked = [];
    private IBackgroundShading? shading;
    private IPopupWindow? active;
    private bool blocksAll;

    public required PopupWindowManagerSettings Settings { get; init; }

    /// <summary>Raised with the id of a popup that comes.</summary>
    public Event<string> OnShowWindow { get; } = new();

    /// <summary>Raised with the id of a popup that goes.</summary>
    public Event<string> OnHideWindow { get; } = new();

    public bool IsAnyWindowActive => active != null;

    public bool IsWindowActive(IPopupWindow window) => active == window;

    public void ShowWindow(string windowId, ShowOptions option = ShowOptions.None, IShowParameters? parameters = null)
    {
        Journal.Info($"PopupWindowManager.ShowWindow: {windowId}, showOption: {option}, active window: {active?.WindowID ?? "null"}");

        if (windowId.Length == 0)
        {
            Journal.Warning("PopupWindowManager.ShowWindow: windowId cannot be null!");
            return;
        }

        if (blocksAll && !unblocked.Contains(windowId))
        {
            return;
        }

        var id = windowId.ToLowerInvariant();

        if (!prefabs.ContainsKey(id))
        {
            Journal.Error($"PopupWindowManager.ShowWindow: prefab for windowId {id} not found!");
            return;
        }

        if (active == null)
        {
            Activate(Create(id, parameters));
        }
        else if (!IsSame(active.WindowID, id))
        {
            Displace(active, previous => IsSame(previous, id) ? null : Create(id, parameters), option);
        }
    }

    public void HideWindow()
    {
        if (active is not { } leaving)
        {
            ProcessQueue("");
            return;
        }

        // Some go at once, and then the next one is there before this call is over.
        active = null;
        leaving.OnHide.AddOnce(id =>
        {
            leaving.DestroySelf();
            ProcessQueue(id);
        });
        OnHideWindow.Raise(leaving.WindowID);
        leaving.Hide();
    }

    public void HideAllWindows()
    {
        queue.Clear();
        HideWindow();
    }

    /// <summary>Lets no popup come any more.</summary>
    /// <param name="keepUnblockedWindows">Whether those that were let through before still are.</param>
    public void BlockAllWindows(bool keepUnblockedWindows)
    {
        blocksAll = true;

        if (!keepUnblockedWindows)
        {
            unblocked.Clear();
        }
    }

    public void UnblockAllWindows()
    {
        blocksAll = false;
        unblocked.Clear();
    }

    /// <summary>Lets some popups through while all others are blocked.</summary>
    public void UnblockWindows(params IEnumerable<string> ids) => unblocked.UnionWith(ids);

    public void BlockWindows(params IEnumerable<string> ids) => unblocked.ExceptWith(ids);

    protected override void Wake()
    {
        shading = Host.Current.Scene.First<IBackgroundShading>();
        shading?.Init();

        foreach (var setup in Settings.WindowSetups)
        {
            prefabs[setup.WindowPrefab.Name.ToLowerInvariant()] = setup.WindowPrefab;
        }
    }

    protected override void Start()
    {
        if (shading == null)
        {
            Journal.Warning("PopupWindowManager: no ShadingUI found!");
        }

        if (active == null)
        {
            shading?.Hide();
        }
    }

    private static bool IsSame(string one, string other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    private void Displace(IPopupWindow shown, Func<string, IPopupWindow?> next, ShowOptions option)
    {
        switch (option)
        {
            case ShowOptions.Queued:
                queue.Add(next);
                return;
            case ShowOptions.ForceShowQueued:
                var (id, parameters) = (shown.WindowID.ToLowerInvariant(), shown.ShowParameters);
                queue.Insert(0, previous => IsSame(previous, id) ? null : Create(id, parameters));
                break;
            case ShowOptions.None:
                return;
        }

        queue.Insert(0, next);
        HideWindow();
    }

    private IPopupWindow? Create(string id, IShowParameters? parameters)
    {
        var made = prefabs[id].Create();

        if (made.Get<IPopupWindow>() is not { } window)
        {
            Journal.Warning($"PopupWindowManager.ShowWindow: windowReference for windowId {id} not found!");
            return null;
        }

        made.Position = new Vector3(window.GetStartPos(), 0);
        SceneObject.Add(made);

        if (parameters != null)
        {
            window.ShowParameters = parameters;
        }

        window.Show();
        OnShowWindow.Raise(window.WindowID);
        return window;
    }

    private void ProcessQueue(string previous)
    {
        while (active == null && queue.Count > 0)
        {
            var next = queue[0];
            queue.RemoveAt(0);
            Activate(next(previous));
        }

        if (active == null)
        {
            shading?.Hide();
        }
    }

    private void Activate(IPopupWindow? window)
    {
        active = window;

        if (window != null)
        {
            shading?.Show();
        }
    }
}

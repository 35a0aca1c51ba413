using Contexts.Views;
using Engine;
using Engine.Events;
using Engine.Scene;

namespace Shaftwell.Core;

/// <summary>A part of the site that keeps its own record: read once, and written whenever the game may end.</summary>
public abstract class Saveable : View, IPauseHandler, IFocusHandler, IQuitHandler
{
    /// <summary>The number of the site's scene. Most records carry it in the name of their file.</summary>
    protected const string SiteScene = "1";

    private const double ShortestPause = 0.1;
    private const double ShortestPauseBeforeEnd = 0.3;

    private static readonly PerHost<Event> ForceSaveRequested = new(() => new Event());

    private double lastSaveTime;
    private bool hasInit;

    public bool IsSavingEnabled { get; set; } = true;

    /// <summary>Whether there was a record to read.</summary>
    public bool HaveSavings { get; protected set; }

    /// <summary>Tells several components of one class apart.</summary>
    protected virtual string SaveFilePrefix => "";

    /// <summary>Lets every such component write its record now.</summary>
    public static void RequestForceSaveForAll() => ForceSaveRequested.Value.Raise();

    public void PauseChanged(bool paused)
    {
        if (paused)
        {
            SaveIfDue(ShortestPause);
        }
    }

    public void FocusChanged(bool focused)
    {
        if (!focused)
        {
            SaveIfDue(ShortestPause);
        }
    }

    public void Quitting() => SaveIfDue(ShortestPause);

    protected abstract void OnLoadSavings();

    protected abstract void OnSave(bool forceSave);

    protected override void Wake()
    {
        if (!IsSavingEnabled || hasInit)
        {
            return;
        }

        hasInit = true;
        OnLoadSavings();
        ForceSaveRequested.Value.Add(ForceSave);
    }

    protected override void Destroyed()
    {
        ForceSaveRequested.Value.Remove(ForceSave);
        SaveIfDue(ShortestPauseBeforeEnd);
    }

    private void ForceSave() => OnSave(true);

    private void SaveIfDue(double pause)
    {
        var now = Host.Current.Clock.Time;

        if (IsSavingEnabled && now - lastSaveTime >= pause)
        {
            OnSave(false);
            lastSaveTime = now;
        }
    }
}

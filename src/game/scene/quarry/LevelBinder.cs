using Engine;
using Engine.Events;
using Engine.Log;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>
/// Leads a quarry from layer to layer. Roads and the loader move with each group of layers; the last group is filled
/// in and dug again for ever.
/// </summary>
public sealed class LevelBinder : Component, IPauseHandler, IFocusHandler, IQuitHandler
{
    private const string Place = "GameRoot/-- Game Scene --/GoldMine Career/Planes";
    private const string LevelKey = "CareerLevel";

    /// <summary>Tells the records of several quarries apart.</summary>
    public string DataKeySuffix { get; init; } = "";

    public required IReadOnlyList<Level> Levels { get; init; }

    public required IndependentDrawController DrawController { get; init; }

    public int CurrentLevel { get; private set; }

    /// <summary>Raised with the new layer, and once when the scene starts.</summary>
    public Event<int> LevelChanged { get; } = new();

    public int CurrentLevelGroup => CurrentLevel / Quarry.LayersInGroup;

    /// <summary>How far the excavator's arm moves out on this layer: a little less than on the one before.</summary>
    public float MaxRadius => Quarry.FirstReach * (1 - ((float)CurrentLevel / Levels.Count));

    /// <summary>Whether the state of the layers may be stored; not while a tutorial plays with them.</summary>
    public bool EnableSavings { get; set; } = true;

    /// <summary>The one of the gold quarry; it is missed in the log.</summary>
    public static LevelBinder? Find()
    {
        var found = Host.Current.Scene.Find(Place)?.Get<LevelBinder>();

        if (found == null)
        {
            Journal.Error("Can't find LevelBinder");
        }

        return found;
    }

    /// <summary>The layer is done. After the last one its group begins anew.</summary>
    public void NextLevel()
    {
        DrawController.Apply();
        Save(CurrentLevel);
        CurrentLevel++;

        if (CurrentLevel == Levels.Count)
        {
            CurrentLevel -= Quarry.LayersInGroup;

            for (var i = CurrentLevel; i < Levels.Count; i++)
            {
                Levels[i].Store.Reset();
            }
        }

        ChangeLevel();
    }

    /// <summary>Fills everything in and begins at the top.</summary>
    public void Restart()
    {
        foreach (var level in Levels)
        {
            level.Store.Reset();
        }

        CurrentLevel = 0;
        ChangeLevel();
    }

    public void PauseChanged(bool paused) => Save(CurrentLevel);

    public void FocusChanged(bool focused) => Save(CurrentLevel);

    public void Quitting()
    {
        if (EnableSavings)
        {
            DrawController.Apply();

            foreach (var level in Levels)
            {
                level.Store.SaveNow();
            }
        }
    }

    protected override void Wake()
    {
        var stored = Host.Current.Preferences.GetInt(LevelKey + DataKeySuffix);
        CurrentLevel = Math.Clamp(stored, 0, Levels.Count - 1);

        foreach (var level in Levels)
        {
            level.Store.Load();
        }

        DrawController.UpdateMap.Add(() => Levels[CurrentLevel].Scanner.TrackHandler());
    }

    protected override void Start() => ChangeLevel();

    private void ChangeLevel()
    {
        Host.Current.Preferences.SetInt(LevelKey + DataKeySuffix, CurrentLevel);
        DrawController.Rebind(Levels[CurrentLevel].Plane);

        for (var i = 0; i < Levels.Count; i++)
        {
            var level = Levels[i];
            level.Plane.IsShown = i <= CurrentLevel + 1;
            level.Scanner.IsDone = i < CurrentLevel;
            level.Scanner.TrackHandler();
        }

        LevelChanged.Raise(CurrentLevel);
    }

    private void Save(int level)
    {
        if (EnableSavings)
        {
            _ = Levels[level].Store.Save();
        }
    }
}

using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Leads a quarry from layer to layer. The last group of them is filled in and dug again for ever.</summary>
public sealed class LevelBinder : Component, IBaseStats, IPauseHandler
{
    private const string LevelKey = "CareerLevel";

    private int saves;

    /// <summary>Tells the records of several quarries apart.</summary>
    public string DataKeySuffix { get; init; } = "";

    public required IReadOnlyList<Level> Levels { get; init; }

    public required IndependentDrawController DrawController { get; init; }

    public int CurrentLevel { get; private set; }

    public RestartOrder RestartOrder => RestartOrder.Quarry;

    /// <summary>Raised with the new layer, and once when the scene starts.</summary>
    public Event<int> LevelChanged { get; } = new();

    public int CurrentLevelGroup => CurrentLevel / Quarry.SubLevelCount;

    /// <summary>How far the excavator's arm moves out on this layer: a little less than on the one before.</summary>
    public float MaxRadius => Quarry.FirstReach * (1 - ((float)CurrentLevel / Levels.Count));

    /// <summary>Whether the state of the layers may be stored; not while a tutorial plays with them.</summary>
    public bool EnableSavings { get; set; } = true;

    /// <summary>The layer is done. After the last one its group begins anew.</summary>
    public void NextLevel()
    {
        DrawController.Apply();
        CurrentLevel++;

        if (CurrentLevel == Levels.Count)
        {
            FillIn(CurrentLevel - Quarry.SubLevelCount);
        }

        ChangeLevel();
        _ = Save();
    }

    /// <summary>Fills everything in and begins at the top.</summary>
    public void Restart()
    {
        FillIn(0);
        ChangeLevel();
    }

    /// <summary>
    /// Keeps the ground as it is now, and then how deep the work has got: what counts as done must be known to be dug. The
    /// game goes on meanwhile.
    /// </summary>
    public async Task Save()
    {
        var (level, save) = (CurrentLevel, ++saves);
        DrawController.Apply();

        foreach (var store in Levels.Select(static level => level.Store))
        {
            if (EnableSavings)
            {
                await store.SavingTexture();
            }
        }

        if (EnableSavings && save == saves)
        {
            StoreLevel(level);
        }
    }

    public void PauseChanged(bool paused) => SaveNow();

    protected override void Wake()
    {
        var stored = Host.Current.Preferences.GetInt(LevelKey + DataKeySuffix);
        CurrentLevel = Math.Clamp(stored, 0, Levels.Count - 1);

        for (var i = 0; i < Levels.Count; i++)
        {
            // What is known to be dug must not lie over the pit like a lid because its map is lost.
            if (!Levels[i].Store.LoadMapTexture() && i < CurrentLevel)
            {
                Levels[i].Plane.DigOut();
            }
        }

        DrawController.UpdateMap.Add(area => Levels[CurrentLevel].Scanner.TrackHandler(area));
    }

    protected override void Start() => ChangeLevel();

    /// <summary>Ground that is filled in, and the layer where that begins, are kept at once.</summary>
    private void FillIn(int first)
    {
        foreach (var level in Levels.Skip(first))
        {
            level.Store.Reset();
            level.Scanner.TrackHandler();
        }

        CurrentLevel = first;
        saves++;
        StoreLevel(first);
    }

    private void ChangeLevel()
    {
        DrawController.Rebind(Levels[CurrentLevel].Plane);

        for (var i = 0; i < Levels.Count; i++)
        {
            var level = Levels[i];
            level.Plane.IsShown = i <= CurrentLevel + 1;
            level.Scanner.IsDone = i < CurrentLevel;
        }

        LevelChanged.Raise(CurrentLevel);
    }

    /// <summary>For a game that stands still, and may never go on.</summary>
    private void SaveNow()
    {
        if (EnableSavings)
        {
            DrawController.Apply();

            foreach (var level in Levels)
            {
                level.Store.SaveNow();
            }

            saves++;
            StoreLevel(CurrentLevel);
        }
    }

    private void StoreLevel(int level) => Host.Current.Preferences.SetInt(LevelKey + DataKeySuffix, level);
}

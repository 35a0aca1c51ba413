using Engine;
using Engine.Events;
using Engine.Log;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Knows which layer of the gold quarry is dug. Roads and the loader move with each group of layers.</summary>
public sealed class LevelBinder : Component
{
    private const string Place = "GameRoot/-- Game Scene --/GoldMine Career/Planes";
    private const int LayersInGroup = 4;

    private int currentLevel;

    /// <summary>Raised with the new layer.</summary>
    public Event<int> LevelChanged { get; } = new();

    public int CurrentLevel
    {
        get => currentLevel;
        set
        {
            if (currentLevel == value)
            {
                return;
            }

            currentLevel = value;
            LevelChanged.Raise(value);
        }
    }

    public int CurrentLevelGroup => currentLevel / LayersInGroup;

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
}

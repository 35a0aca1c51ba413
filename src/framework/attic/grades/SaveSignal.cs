using Contexts.Signals;

namespace Wicker.Grades;

/// <summary>Which part of the game's state to save.</summary>
public enum SaveType
{
    Player = 2,
    Game = 4,
    All = 6,
}

/// <summary>Tells that something was bought and must be kept.</summary>
public sealed class SaveSignal : Signal<SaveType>;

namespace Shaftwell.Cheats;

/// <summary>What an entry of a cheat page is, and so how it is shown: see <see cref="CheatViewConfig"/>.</summary>
public enum CheatMethodTypes
{
    /// <summary>Has no view.</summary>
    None = 0,

    /// <summary>Runs with what the developer types for each of its parameters.</summary>
    Operation = 1,

    /// <summary>Gives a value to read. Other entries ask the first getter that they depend on for their state.</summary>
    DataGetter = 2,

    /// <summary>Gives the name of a sprite, such as "icons/coin".</summary>
    ImageGetter = 3,

    /// <summary>
    /// Takes a callback and whether to call it from now on: lets whoever depends on it hear of a change. Has no view.
    /// </summary>
    Listener = 4,

    /// <summary>Flips something that is on or off.</summary>
    Toggle = 5,

    /// <summary>Takes a value from 0 to 1.</summary>
    Range = 6,

    /// <summary>Gives values. For each of them there is one of all the linked entries that it depends on.</summary>
    Enumerator = 7,

    /// <summary>Gives a <see cref="CheatMessageData"/>.</summary>
    Message = 8,
}

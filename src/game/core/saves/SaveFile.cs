namespace Shaftwell.Core;

/// <summary>One file of the game's state: how it is written and what is done with it when the game starts.</summary>
/// <param name="Name">The file's name in the data folder.</param>
/// <param name="Capture">Gives the record as text, or nothing when there is nothing to keep.</param>
/// <param name="Restore">Takes the text in; fails when it cannot be read.</param>
/// <param name="WritesAlways">Whether it is written even while a tutorial or a rank-up holds the others back.</param>
public sealed record SaveFile(string Name, Func<string?> Capture, Action<string> Restore, bool WritesAlways = false)
{
    /// <summary>Whether something changed that is not on the disk yet.</summary>
    public bool IsMarked { get; set; }
}

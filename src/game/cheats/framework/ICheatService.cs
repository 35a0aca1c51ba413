namespace Shaftwell.Cheats;

/// <summary>Knows all cheat pages. Players never meet them: it stays empty until somebody initialises it.</summary>
public interface ICheatService
{
    Event OnShowOnStartChanged { get; }

    /// <summary>Whether the cheat screen is open from the start, wherever there is one.</summary>
    bool ShowOnStart { get; set; }

    /// <summary>All entries of each page.</summary>
    IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatMethodReference>> CheatsRegister { get; }

    IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatGroupReference>> CheatGroupsRegister { get; }

    /// <summary>What also stands on the first page.</summary>
    IReadOnlyList<CheatGroupReference> QuickAccessRegister { get; }

    /// <summary>Finds all pages and makes them.</summary>
    void Initialize();
}

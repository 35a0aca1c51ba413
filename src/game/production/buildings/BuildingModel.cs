using Engine.Events;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>How far a building that is bought once has come.</summary>
public enum ItemState
{
    NAN = 0,

    /// <summary>Not bought, and it cannot be bought yet.</summary>
    LOCKED = 2,

    /// <summary>Bought.</summary>
    AVAILABLE = 4,

    CAN_BUY = 8,

    /// <summary>Not bought, but it can be.</summary>
    UNLOCKED = 16,

    COMPLETED = 32,
}

/// <summary>A building that is bought once: the mini mine, and the mines of the other lines.</summary>
public sealed class BuildingModel : Model
{
    public required UpgradeGroups Group { get; init; }

    public bool Bought { get; set; }

    /// <summary>The units that count its vehicles. It comes with one of each.</summary>
    public IReadOnlyList<UpgradeTypes> VehicleTypes { get; init; } = [];

    /// <summary>The rank from which the player is shown that it can be bought.</summary>
    public int TutorialLevelCondition { get; set; }

    public ItemState State => Bought ? ItemState.AVAILABLE : ItemState.LOCKED;

    /// <summary>Switches the building on in the scene.</summary>
    public Event UnlockMineEvent { get; } = new();
}

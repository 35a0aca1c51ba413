using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>
/// What a press on the price of a row brings: the next step of a unit, those of two that help only together, a tier, or the way to
/// something else.
/// </summary>
/// <param name="Unit">The unit, if it is one.</param>
/// <param name="With">What comes with that for the same price.</param>
public readonly record struct RowOffer(UnitModel? Unit, UnitModel? With = null)
{
    /// <summary>Brings what is no unit.</summary>
    public Action? Other { get; init; }

    public double OtherPrice { get; init; }

    /// <summary>The building that gets its next tier, if that is what it brings.</summary>
    public Building? Grows { get; init; }

    /// <summary>Whether a vehicle or a house comes to the site with it that was not there before.</summary>
    public bool IsNewOnSite => Grows != null || IsNewVehicle(Unit) || IsNewVehicle(With);

    /// <summary>What all of it costs now, also between two taps in one frame; nothing if it is not for sale.</summary>
    public double Price => Unit == null ? OtherPrice : Unit.UpgradeCost + (With?.UpgradeCost ?? 0);

    private static bool IsNewVehicle(UnitModel? unit) => unit != null && Fleet.CountedBy(unit.Type) != null;
}

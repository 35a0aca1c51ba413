using System.Text.Json.Serialization;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Keeps the counters of the managers' missions.</summary>
public sealed class StaffMissionsService(IStaffMissionModel counters) : IModel
{
    public TextEvent Update => counters.Update;

    public StaffMissionsSave GetSaves() =>
        new(counters.TotalCardsStaffAmount, counters.UpgradedStaff, counters.NumberOfOpenedChests);

    public void Restore(StaffMissionsSave save)
    {
        if (save is { TotalCardsStaffAmount: < 0 } or { UpgradedStaff: < 0 } or { TotalChestsOpened: < 0 })
        {
            throw new InvalidDataException("Nobody counts less than nothing.");
        }

        counters.TotalCardsStaffAmount = save.TotalCardsStaffAmount;
        counters.UpgradedStaff = save.UpgradedStaff;
        counters.NumberOfOpenedChests = save.TotalChestsOpened;
    }

    public sealed record StaffMissionsSave(
        [property: JsonRequired, JsonPropertyName("totalCardsStaffAmount")] int TotalCardsStaffAmount,
        [property: JsonRequired, JsonPropertyName("upgradedStaff")] int UpgradedStaff,
        [property: JsonRequired, JsonPropertyName("totalChestsOpened")] int TotalChestsOpened);
}

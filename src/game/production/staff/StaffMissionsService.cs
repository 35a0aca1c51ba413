using System.Text.Json.Serialization;
using Contexts.Injection;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Keeps the counters of the managers' missions. Whoever counts raises its update.</summary>
public sealed class StaffMissionsService : Model
{
    [Inject]
    public IStaffMissionModel Counters { get; set; } = null!;

    public StaffMissionsSave GetSaves() =>
        new(Counters.TotalCardsStaffAmount, Counters.UpgradedStaff, Counters.NumberOfOpenedChests);

    public void Restore(StaffMissionsSave save)
    {
        if (save is { TotalCardsStaffAmount: < 0 } or { UpgradedStaff: < 0 } or { TotalChestsOpened: < 0 })
        {
            throw new InvalidDataException("Nobody counts less than nothing.");
        }

        Counters.TotalCardsStaffAmount = save.TotalCardsStaffAmount;
        Counters.UpgradedStaff = save.UpgradedStaff;
        Counters.NumberOfOpenedChests = save.TotalChestsOpened;
    }

    public sealed record StaffMissionsSave(
        [property: JsonRequired, JsonPropertyName("totalCardsStaffAmount")] int TotalCardsStaffAmount,
        [property: JsonRequired, JsonPropertyName("upgradedStaff")] int UpgradedStaff,
        [property: JsonRequired, JsonPropertyName("totalChestsOpened")] int TotalChestsOpened);
}

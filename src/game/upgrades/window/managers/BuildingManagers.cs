/*
 * Matches the staff of the current upgrade group to the building's places, one card for each. A
 * change of group, staff or player level runs the whole refresh again, so no assignment is
 * remembered between runs.
 */
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Shows who works in the building whose window is open.</summary>
internal sealed class BuildingManagers(ManagerPlaces places) : View
{
    private readonly List<PersonCardView> cards = places.Places.ConvertAll(static place => new PersonCardView(place));

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;

    protected override void Wake()
    {
        cards.ForEach(SceneObject.Add);
        Follow(TiersModel.OnGroupUpdate, Refresh);
        Follow(StaffHeadOffice.UpdateEvent, Refresh);
        Follow(PlayerModel.Update, nameof(PlayerModel.Level), Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var people = StaffCollectionModel.StaffList.FindAll(person => person.Skill.Occupation == TiersModel.CurrentUpgradeGroup);
        var managers = people.FindAll(static person => person.Assign);
        // Those already unlocked sort as 0 and so come first, then the others by rising rank.
        var others = people.Except(managers).OrderBy(static person => person.IsUnlocked ? 0 : person.RankRequired).ToList();

        foreach (var (i, card) in cards.Index())
        {
            // Goes first, because SetModel reads whether the place is open when it decides on the
            // income text.
            card.CheckStaffButton(PlayerModel.Level);

            if (i < managers.Count && managers[i].SpriteKey.Length > 0)
            {
                card.SetModel(managers[i]);
            }
            else
            {
                // With one manager, card 1 gets others[0] and card 2 others[1]. Past the end, or
                // at a negative index when a manager has no sprite key, it is null.
                card.Clear(others.ElementAtOrDefault(i - managers.Count), PlayerModel.Level);
            }
        }

        // Where there is no place yet, or never anybody to work there, the list above gets the room.
        places.Active = people.Count > 0 && places.Places.Exists(static place => place.Active);
    }
}

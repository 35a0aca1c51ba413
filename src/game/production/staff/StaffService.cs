using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Keeps what the player has made of his managers.</summary>
public sealed class StaffService(IStaffCollectionModel collection) : Model
{
    public List<StaffSave> GetSaves() => collection.StaffList.ConvertAll(
        static person => new StaffSave(person.Id, person.Level, person.CardsCurrent, person.Assign));

    /// <summary>Finds each manager by his number. A level that is no longer there becomes the highest.</summary>
    public void Restore(List<StaffSave> saves)
    {
        if (saves.Exists(static save => save.Level < 0 || save.CardsCurrent < 0))
        {
            throw new InvalidDataException("Nobody has less than no cards.");
        }

        foreach (var person in collection.StaffList)
        {
            if (saves.Find(save => save.Id == person.Id) is { } save)
            {
                person.Level = Math.Min(save.Level, person.MaxLevel);
                person.CardsCurrent = save.CardsCurrent;
                person.Assign = save.Assign;
            }
        }
    }

    public sealed record StaffSave(int Id, int Level, int CardsCurrent, bool Assign);
}

/*
 * Starts a game, gives its player a level, currency and a fixed set of managers, and only then
 * dispatches the signal that opens the window, so the window finds them in place. The managers are
 * filled in by a method that also works on any other staff list.
 */
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>A window of the managers for a player who has found some of them.</summary>
internal static class OpenedStaff
{
    private static readonly (int Id, int Level, int Cards, bool IsAtWork)[] Found =
    [
        (13, 5, 12, true), (5, 4, 4, true), (3, 4, 3, true), (2, 4, 10, false), (1, 4, 9, false), (29, 3, 2, true),
        (8, 3, 5, true), (7, 3, 8, true), (18, 2, 1, true), (17, 2, 2, true), (20, 2, 1, true), (10, 10, 0, true),
    ];

    public static SceneObject Open<TWindow>(WindowOptions? options = null)
        where TWindow : BaseWindow
    {
        var game = OpenedWindow.Start();
        var player = game.Get<IMiningPlayerModel>();
        player.Level = 9;
        player.PrestigeCurrency = 142;
        Find(game.Get<IStaffCollectionModel>().StaffList);
        game.Get<OpenWindowSignal>().Dispatch(options == null
            ? WindowExamples.For(typeof(TWindow))
            : WindowExamples.For(typeof(TWindow), options));
        return new SceneObject("Staff");
    }

    /// <summary>Gives the player the managers of the examples.</summary>
    public static void Find(List<PersonModel> staff)
    {
        // Each Id in the table must exist in the list; a missing one ends in a null reference on
        // the assignment below.
        foreach (var (id, level, cards, isAtWork) in Found)
        {
            var person = staff.Find(person => person.Id == id)!;
            (person.Level, person.CardsCurrent, person.Assign) = (level, cards, isAtWork);
        }

        // Runs once after the loop, when all levels, cards and assignments are set.
        StaffHeadOffice.UpdateAllStaff();
    }
}

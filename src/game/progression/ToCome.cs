using Wicker.Commands;

namespace Shaftwell.Progression;

// What start-up names of missions, ranks and the managers' collection before they are built. A class moves to a file of
// its own with its work.

public interface IRankUpReminderService
{
    void Initialize();
}

public sealed class RankUpReminderService : IRankUpReminderService
{
    public void Initialize()
    {
    }
}

public sealed class MakeTiersModelCommand : IdleCommand;

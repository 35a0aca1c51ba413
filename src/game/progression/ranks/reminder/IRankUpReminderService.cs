namespace Shaftwell.Progression;

/// <summary>Reminds players of a rank-up that waits.</summary>
public interface IRankUpReminderService
{
    /// <summary>Begins its work; the game has started.</summary>
    void Initialize();
}

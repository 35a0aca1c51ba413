using Contexts.Commands;

namespace Shaftwell.Attic;

/// <summary>Would sign the player in where his system keeps scores and friends. A desktop has no such place.</summary>
public sealed class GamesServiceCommand : Command
{
    private const string Declined = "games_service_declined";

    public override void Execute()
    {
        if (!Host.Current.Preferences.GetBool(Declined))
        {
            Journal.Info("[GPS] Sign-in failed...");
            Host.Current.Preferences.SetBool(Declined, true);
        }
    }
}

using Contexts.Commands;
using Shaftwell.Ui;

namespace Shaftwell.Startup;

/// <summary>
/// Tells the player once that no game could begin with his newest save, and that he goes on from an older one.
/// </summary>
public sealed class TellOfOlderSaveCommand(OpenWindowSignal openWindowSignal) : Command
{
    private const string FileName = "older_save.data";
    private const string Untold = "true";
    private const string Told = "false";

    /// <summary>Long enough for two sentences.</summary>
    private const double ReadingSeconds = 6;

    /// <summary>Leaves it to the next start that succeeds.</summary>
    public static void Remember() => Host.Current.Files.Write(FileName, Untold);

    public override void Execute()
    {
        if (Host.Current.Files.Peek(FileName) != Untold)
        {
            return;
        }

        Host.Current.Files.Write(FileName, Told);
        openWindowSignal.Dispatch<AlertView>(options: new AlertOptions
        {
            Message = Localization.GetTranslation("older_save_message"),
            Picture = Icons.Warning,
            StayDuration = ReadingSeconds,
        });
    }
}

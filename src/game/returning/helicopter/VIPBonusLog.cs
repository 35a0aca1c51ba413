namespace Shaftwell.Returning;

/// <summary>What the log says about the helicopter can be found together.</summary>
internal static class VIPBonusLog
{
    private const string Prefix = "[VIPBonus] ";

    public static void Info(string text) => Journal.Info(Prefix + text);

    public static void Warning(string text) => Journal.Warning(Prefix + text);
}

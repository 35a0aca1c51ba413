using Shaftwell.Core;

namespace Balance.Rules;

/// <summary>The documents that say who may play and whom to ask for help are right for this version.</summary>
public sealed class GameMayStart : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var oldest = book.Read<string>("min_app_version_android");

        if (!Version.TryParse(oldest, out var minimum) || minimum > Version.Parse(AppVersion.Version))
        {
            yield return $"min_app_version_android: {oldest} keeps version {AppVersion.Version} from starting";
        }

        var mail = book.Read<Support>("mail_support").Mail;

        if (mail.Split('@') is not [{ Length: > 0 }, { Length: > 0 }])
        {
            yield return $"mail_support: \"{mail}\" is no address";
        }
    }

    private sealed record Support(string Mail);
}

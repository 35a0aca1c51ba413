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

        // Nobody receives what is sent to the names kept for examples.
        if (mail.Length > 0 && (mail.Split('@') is not [{ Length: > 0 }, { Length: > 0 }] || mail.EndsWith(".example")))
        {
            yield return $"mail_support: \"{mail}\" is nobody's address";
        }
    }

    private sealed record Support(string Mail);
}

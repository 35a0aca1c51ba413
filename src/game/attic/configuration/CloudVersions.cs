using System.Text.RegularExpressions;

namespace Shaftwell.Attic;

/// <summary>Reads for which versions of the game the values of a cloud were made.</summary>
internal static partial class CloudVersions
{
    public static string[] FindVersions(this RemoteConfigManager cloud) =>
        [.. VersionNumber().Matches(cloud.GetConfigElement("version") ?? "").Select(static match => match.Value)];

    /// <summary>Two or three numbers between dots.</summary>
    [GeneratedRegex(@"\d+(?:\.\d+){1,2}")]
    private static partial Regex VersionNumber();
}

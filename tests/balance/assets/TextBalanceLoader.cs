using System.Globalization;

namespace Balance.Assets;

/// <summary>Reads a table that has the value of one level in each line, from level 0 on.</summary>
public static class TextBalanceLoader
{
    private static readonly char[] Delimiters = ['\r', '\n'];

    /// <param name="text">The table. A comma in it groups thousands.</param>
    /// <param name="faults">Hears of lines that hold no number; they count as 0.</param>
    public static List<double> Parce(string text, Action<string> faults) =>
    [
        .. text.Split(Delimiters, StringSplitOptions.RemoveEmptyEntries).Select((line, index) =>
        {
            if (!double.TryParse(line, NumberStyles.Any, CultureInfo.InvariantCulture, out var value))
            {
                faults($"No number at line index {index}");
            }

            return value;
        }),
    ];
}

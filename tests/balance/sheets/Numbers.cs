using System.Globalization;

namespace Balance.Sheets;

internal static class Numbers
{
    /// <summary>Worksheets write 1.5 or 1,5, whoever saved them; both mean the same on every machine.</summary>
    public static double? Read(string text) =>
        double.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
}

using System.Globalization;
using System.Text.Json;

namespace Balance.Sheets;

/// <summary>The values of a worksheet with the columns "property" and "value".</summary>
public sealed class ValueRegister
{
    private readonly Dictionary<string, string> register = [];

    /// <summary>What was asked for in vain.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Takes all rows that have both. A name must not come twice.</summary>
    public void Parse(Worksheet spreadsheet)
    {
        foreach (var row in spreadsheet.Rows)
        {
            var (name, value) = (Find(row, "property"), Find(row, "value"));

            if (name.Length > 0 && value.Length > 0)
            {
                register.Add(name, value);
            }
        }
    }

    /// <summary>Whether there is a name that begins so.</summary>
    public bool Mentions(string prefix) => register.Keys.Any(name => name.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>The value, or the type's default with a fault.</summary>
    public T? ForceGet<T>(string key)
    {
        if (!TryGetValue<T>(key, out var value))
        {
            Faults.Add($"{(register.ContainsKey(key) ? "Incorrect parsing" : "Missing property")} {key}");
        }

        return value;
    }

    /// <summary>Gives texts, numbers and lists of whole numbers.</summary>
    public bool TryGetValue<T>(string key, out T? value)
    {
        value = default;

        if (register.TryGetValue(key, out var text) && Convert(typeof(T), text) is T converted)
        {
            value = converted;
            return true;
        }

        return false;
    }

    private static string Find(IEnumerable<Worksheet.Cell> row, string column) =>
        row.FirstOrDefault(cell => cell.Column == column)?.Value ?? "";

    private static object? Convert(Type type, string text) =>
        type == typeof(string) ? text
        : type == typeof(int) ? int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : null
        : type == typeof(double) ? Numbers.Read(text)
        : type == typeof(List<int>) ? ReadList(text)
        : null;

    private static List<int>? ReadList(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<List<int>>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

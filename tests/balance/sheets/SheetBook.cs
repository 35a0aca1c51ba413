namespace Balance.Sheets;

/// <summary>Worksheets with a row for each level, by their names.</summary>
public sealed class SheetBook
{
    private readonly Dictionary<string, Sheet> register = [];

    /// <summary>What was left out, and why.</summary>
    public List<string> Faults { get; } = [];

    public void Apply(string workSheet, Worksheet spreadsheet)
    {
        var levels = new Dictionary<int, Values>();

        foreach (var row in spreadsheet.Rows)
        {
            if (Values.Read(row) is { } values && !levels.TryAdd(values.Level, values))
            {
                Faults.Add($"Apply is Failed. Sheet {workSheet}, Level {values.Level}");
            }
        }

        register.Add(workSheet, new Sheet(levels));
    }

    public Sheet GetSheet(string name) => register[name];
}

/// <summary>What a worksheet says of each level.</summary>
public sealed record Sheet(IReadOnlyDictionary<int, Values> Levels)
{
    public int MaxLevel() => Levels.Keys.Max();
}

/// <summary>A row of numbers, among them its level and its tier.</summary>
public sealed record Values(int Level, int Tier, IReadOnlyList<double> Numbers)
{
    private const int Columns = 6;

    /// <summary>Reads a row, unless something in it is no number.</summary>
    public static Values? Read(IReadOnlyList<Worksheet.Cell> row)
    {
        var cells = row.Take(Columns).Select(cell => (cell.Column, Number: Sheets.Numbers.Read(cell.Value))).ToList();
        return cells.All(cell => cell.Number != null)
            ? new Values(Find("lvl"), Find("tier"), [.. cells.Select(cell => cell.Number!.Value)])
            : null;

        int Find(string name) => (int)Math.Round(
            cells.LastOrDefault(cell => cell.Column.Contains(name, StringComparison.OrdinalIgnoreCase)).Number ?? 0);
    }
}

namespace Balance.Sheets;

/// <summary>A worksheet that was saved as text: columns stand between tabs, and the first line names them.</summary>
public sealed record Worksheet(IReadOnlyList<IReadOnlyList<Worksheet.Cell>> Rows)
{
    public static Worksheet Parse(string text)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var columns = lines.Length > 0 ? lines[0].Split('\t') : [];
        return new Worksheet([.. lines.Skip(1).Select(line =>
            columns.Zip(line.Split('\t'), static (column, value) => new Cell(column.Trim(), value.Trim())).ToList())]);
    }

    public sealed record Cell(string Column, string Value);
}

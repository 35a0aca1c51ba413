namespace Shaftwell.Production;

/// <summary>Says what to buy first where a purchase brings no coins yet, since something else holds up its line.</summary>
public sealed class Obstacles(Prospects prospects, EnvironmentModel units, Advice advice)
{
    /// <summary>
    /// What lets more ore through the line of a building: the purchase with the arrow, or else the best deal; nothing if none does. The exchange
    /// serves all lines.
    /// </summary>
    public Tip? FindFor(Building building)
    {
        Line[] lines = building.Line is { } line ? [line] : [.. Line.All];
        var helpful = prospects.Choices.Where(choice => Array.Exists(lines, line => Widens(choice.Tip, line))).ToList();
        return (helpful.Find(choice => choice.Tip == advice.Best) ?? helpful.MaxBy(static choice => choice.Worth / choice.Price))?.Tip;
    }

    /// <summary>Better prices and less waste bring coins as well, but nothing waits for them.</summary>
    private bool Widens(Tip tip, Line line) => tip.Partner != null
        ? tip.Building.Line == line
        : tip.Gain > 0 && CountOre(line, tip.Unit!) > CountOre(line);

    private double CountOre(Line line, params UnitModel[] better)
    {
        var model = ProductionLineModel.Of(line, new NextAbilities(units, better));
        return model.ProductsPerMinute * model.OrePerProduct;
    }
}

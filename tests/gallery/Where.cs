using Engine.Canvas;

namespace Gallery;

/// <summary>Leads from words on the screen to the classes that show them.</summary>
internal static class Where
{
    public static int Find(string words)
    {
        var places = Exhibits.Flat.SelectMany(exhibit => PlacesOf(words, exhibit)).ToList();
        places.ForEach(Console.WriteLine);

        if (places.Count == 0)
        {
            throw new Mistake($"No page shows \"{words}\". If the game does, its key stands in src/game/resources/texts");
        }

        return 0;
    }

    private static List<string> PlacesOf(string words, Exhibit exhibit)
    {
        using var showing = new Showing(exhibit, new Options(exhibit.Name, ""), static _ => { });
        var labels = showing.Host.Scene.All<Label>()
            .Where(label => label.IsActive && label.Text.Contains(words, StringComparison.OrdinalIgnoreCase));
        return [.. labels.Select(label => $"{exhibit.Name}: \"{label.Text}\" in {Showing.ClassesOf(label)}").Distinct()];
    }
}

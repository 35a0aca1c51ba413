namespace Shaftwell.Cheats;

/// <summary>The first page: a button for each of the others, and what is wanted most often.</summary>
public sealed class CheatMainPageView : CheatScreenBase
{
    public Event<CheatClassReference> OnPageSelected { get; } = new();

    public void Initialize(IEnumerable<CheatClassReference> pages, IReadOnlyList<CheatGroupReference> quickAccess)
    {
        var buttons = new Grid { Columns = 2, Cell = new Vector2(0, 124), Spacing = new Vector2(20, 22) };
        Spacing = 40;
        Padding = new Edges(0, 12, 0, 0);
        Add(buttons);

        foreach (var page in pages.Where(static page => !page.IsHidden))
        {
            var button = buttons.BuildView(new CheatButtonView { Text = page.Name }, page.ColorScheme);
            button.OnClick.Add(() => OnPageSelected.Raise(page));
        }

        if (quickAccess.Count > 0)
        {
            this.BuildView(new CheatPageView()).Initialize(new CheatClassReference("Quick Access"), quickAccess);
        }
    }
}

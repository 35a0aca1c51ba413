using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>A page: its name, and below it the groups of its entries.</summary>
public sealed class CheatPageView : CheatScreenBase
{
    private readonly Label titleText = new() { Style = new TextStyle { Size = 52 } };
    private readonly Graphic plate = new()
    {
        Look = Boxes.Tile(Tones.White), Tint = 0x2B4EA8, Anchor = Anchor.Fill, IsInLayout = false,
    };

    public CheatPageView()
    {
        Spacing = 26;
        Add(new Row
        {
            Height = 100, Along = Placing.Middle, Across = Placing.Middle, Content = { plate, titleText },
        });
        PrimaryGraphics.Add(plate);
        SecondaryGraphics.Add(titleText);
    }

    public void Initialize(CheatClassReference page, IEnumerable<CheatGroupReference> groups)
    {
        titleText.Text = page.Name;

        foreach (var group in groups)
        {
            this.BuildView(new CheatGroupView()).Initialize(group);
            this.BuildView(new CheatSplitterView());
        }
    }
}

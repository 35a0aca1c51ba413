using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>One of the things in a chest, and how much of it there is.</summary>
internal sealed class ChestContainerView : Card
{
    public ChestContainerView(Sprite icon, Tone tone, string amount)
    {
        Share = 1;
        Padding = new Edges(10, 18, 10, 24);
        Along = Placing.Middle;
        Add(new Column
        {
            Share = 1,
            Across = Placing.Middle,
            Spacing = 10,
            Content =
            {
                new IconTile { Icon = icon, Tone = tone, Size = new Vector2(144) },
                new Label(amount) { Style = Letters.Name },
            },
        });
    }
}

using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>A section of the shop: what kind of goods it has, and their tiles.</summary>
public sealed class ShopListElement : Column
{
    private static readonly BoxLook Paper = new() { Radius = 44, Face = (Colour)0xFDEFD2 };

    private readonly Grid tiles;
    private readonly float tileHeight;
    private readonly int tilesInARow;

    /// <param name="id">By this the shop finds it for whoever comes for something.</param>
    /// <param name="title">The key of its name.</param>
    /// <param name="icon">Stands beside the name.</param>
    /// <param name="goods">What is sold.</param>
    /// <param name="tilesInARow">One alone is a banner.</param>
    /// <param name="tileHeight">Of each tile.</param>
    public ShopListElement(
        string id,
        string title,
        Sprite icon,
        IEnumerable<ShopItemView> goods,
        int tilesInARow = 3,
        float tileHeight = 380)
    {
        Id = id;
        (this.tileHeight, this.tilesInARow) = (tileHeight, tilesInARow);
        Add(new TutorialItemTagView(id + "_products") { Paper = Paper });
        Spacing = 36;
        Add(new Row
        {
            Spacing = 18,
            Across = Placing.Middle,
            Content =
            {
                MakeLine(),
                new Image { Sprite = icon, Size = new Vector2(60) },
                new Label(Localization.GetTranslation(title)) { Style = Letters.Option },
                MakeLine(),
            },
        });
        tiles = new Grid
        {
            Columns = tilesInARow, Cell = new Vector2(0, tileHeight), Spacing = new Vector2(17, 26), CentresLastRow = true,
        };

        foreach (var good in goods)
        {
            tiles.Add(new ShopTile(good));
        }

        Add(tiles);
    }

    public string Id { get; }

    /// <summary>What the player should know before he takes something; mostly nothing.</summary>
    public string Hint
    {
        init => Add(new Column { Padding = new Edges(0, 12, 0, 0), Content = { new Label(value) { Style = Letters.Name with { Size = 40 } } } });
    }

    /// <summary>Whether each of its tiles has a row to itself.</summary>
    public bool HasBanners => tilesInARow == 1;

    /// <summary>Whether its tiles stand below each other, each as wide as the section.</summary>
    public bool IsStacked
    {
        set => tiles.Columns = value ? 1 : tilesInARow;
    }

    /// <summary>How high on the canvas its tiles end.</summary>
    public float Foot => Area.Of(tiles).Low.Y;

    /// <summary>How many tiles it has.</summary>
    public int Count => tiles.Children.Count;

    /// <summary>How much higher than usual its tiles are, with larger pictures. That of a banner has no room to grow.</summary>
    public float Growth
    {
        set
        {
            tiles.Cell = new Vector2(0, tileHeight + value);

            foreach (var tile in tiles.Children.OfType<ShopTile>())
            {
                tile.PictureScale = HasBanners ? 1 : 1 + (value / tileHeight);
            }
        }
    }

    private static Fill MakeLine() => new() { Share = 1, Height = 5, Tint = Inks.Line };
}

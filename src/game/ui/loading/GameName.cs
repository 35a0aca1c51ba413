namespace Shaftwell.Ui;

/// <summary>The game's name on a sign, with what one finds in a mine around it.</summary>
internal sealed class GameName : Element
{
    public GameName()
    {
        Size = new Vector2(900, 226);
        Add(new TitleSign { Size = Size, Text = "Shaftwell", Style = Letters.Title with { Size = 158 } });
        AddOrnament(Icons.Pickaxe, 176, new Vector2(-418, 96), 16);
        AddOrnament(Icons.Gem, 118, new Vector2(425, -93), -12);
        AddOrnament(Icons.GoldBar, 130, new Vector2(-403, -119), 10);
    }

    private void AddOrnament(Sprite icon, float size, Vector2 offset, float degrees) => Add(new Image
    {
        Sprite = icon,
        Size = new Vector2(size),
        Offset = offset,
        Roll = degrees,
    });
}

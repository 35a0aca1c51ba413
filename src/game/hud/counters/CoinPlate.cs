using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>The player's coins. It is larger than the other counters, and its second line tells what comes in.</summary>
public sealed class CoinPlate : CounterPlate
{
    public CoinPlate()
        : base(Icons.Coin)
    {
        Size = new Vector2(460, 100);
        Look = Boxes.Plate with { Radius = 34 };
        (Icon.Offset, Icon.Size) = (new Vector2(77, 0), new Vector2(102));

        // The second line hops whenever it climbs, and needs room for that.
        (Lines.Inset, Lines.Spacing) = (new Edges(138, 0, 38, 0), -14);
        Number.Style = Letters.Counter;
        (Note.Style, Note.Active) = (Letters.Income with { Size = 32 }, true);
    }
}

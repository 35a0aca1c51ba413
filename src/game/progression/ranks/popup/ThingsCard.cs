using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Says with a few words what becomes of the player's things, and shows which.</summary>
internal sealed class ThingsCard : Card
{
    public ThingsCard(string words, params IEnumerable<Sprite> things)
    {
        Padding = new Edges(28, 8, 28, 15);
        Spacing = 14;
        Add(new Label(words) { Style = Letters.Option with { Size = 52 }, Share = 1, Align = Placing.Start });

        foreach (var thing in things)
        {
            Add(new Image { Sprite = thing, Size = new Vector2(88) });
        }
    }
}

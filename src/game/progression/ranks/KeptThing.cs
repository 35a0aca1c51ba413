using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Something that the player takes with him into his next rank.</summary>
internal sealed class KeptThing : Card
{
    public KeptThing(Sprite icon, string name)
    {
        Share = 1;
        Padding = new Edges(8, 12, 8, 18);
        Along = Placing.Middle;
        Add(new Column
        {
            Share = 1,
            Across = Placing.Middle,
            Spacing = 4,
            Content =
            {
                new Image { Sprite = icon, Size = new Vector2(92) },
                new Label(Localization.GetTranslation(name))
                {
                    Style = Letters.Name with { Size = 34 },
                },
            },
        });
    }
}

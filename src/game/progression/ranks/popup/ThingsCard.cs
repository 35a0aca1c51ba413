using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Says what becomes of some things, and shows and names them.</summary>
internal sealed class ThingsCard : Card
{
    /// <summary>For all things together.</summary>
    private const float Room = 590;

    private const float WidestThing = 176;

    private readonly Column lines = new() { Share = 1, Spacing = 6 };

    public ThingsCard(string words, params IReadOnlyCollection<(Sprite Icon, string Name)> things)
    {
        Padding = new Edges(28, 6, 20, 13);
        Add(lines);
        var line = new Row
        {
            Spacing = 6,
            Content = { new Label(words) { Style = Letters.Option, Share = 1, Align = Placing.Start, IsSentence = true } },
        };
        lines.Add(line);

        foreach (var (icon, name) in things)
        {
            line.Add(new Column
            {
                Width = MathF.Min(WidestThing, Room / things.Count),
                Across = Placing.Middle,
                Content =
                {
                    new Image { Sprite = icon, Size = new Vector2(76) },
                    new Label(Localization.GetTranslation(name)) { Style = Letters.Name with { Size = 34 } },
                },
            });
        }
    }

    /// <summary>What is good about it, if that is not said elsewhere.</summary>
    public string? Comfort
    {
        init
        {
            if (value != null)
            {
                lines.Add(new Label(value) { Style = Letters.Better with { Size = 46 } });
            }
        }
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Says what becomes of some things, and shows and names them.</summary>
internal class ThingsCard : Card
{
    /// <summary>For all things together.</summary>
    private const float Room = 590;

    private const float WidestThing = 176;

    /// <summary>A picture is as wide as so many letters.</summary>
    private const int ShortestName = 5;

    private readonly Column lines = new() { Share = 1, Spacing = 6 };

    public ThingsCard(string words, params IReadOnlyCollection<Thing> things)
    {
        Padding = new Edges(28, 6, 20, 13);
        Add(lines);
        var line = new Row
        {
            Spacing = 6,
            Content = { new Label(words) { Style = Letters.Option, Share = 1, Align = Placing.Start, IsSentence = true } },
        };
        lines.Add(line);

        // A long name needs more of the room than a short one, or it could not be read.
        var letters = things.Sum(LettersOf);

        foreach (var thing in things)
        {
            line.Add(new Column
            {
                Width = MathF.Min(WidestThing, Room * LettersOf(thing) / letters),
                Across = Placing.Middle,
                Content =
                {
                    Show(thing),
                    new Label(thing.Name) { Style = Letters.Name with { Size = 34 } },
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

    private static int LettersOf(Thing thing) => Math.Max(thing.Name.Length, ShortestName);

    private static Element Show(Thing thing)
    {
        var icon = new Image { Sprite = thing.Icon, Size = new Vector2(76) };
        return thing.Amount.Length == 0
            ? icon
            : new Row { Spacing = 4, Content = { icon, new Label(thing.Amount) { Style = Letters.Option } } };
    }
}

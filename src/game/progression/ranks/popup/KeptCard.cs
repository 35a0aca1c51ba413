using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Shows and names what the player takes with him into his next rank.</summary>
internal sealed class KeptCard : Card
{
    /// <summary>For all things together.</summary>
    private const float Room = 550;

    private const float WidestThing = 176;

    /// <summary>A picture is as wide as so many letters.</summary>
    private const int ShortestName = 5;

    public KeptCard(params IReadOnlyCollection<(Sprite Icon, string Name)> things)
    {
        Box = Boxes.GreenCard;
        Padding = new Edges(28, 6, 20, 13);
        Spacing = 16;
        Add(new Label(Localization.GetTranslation("rank_up_keep"))
        {
            Style = Letters.Option, Share = 1, Align = Placing.Start, IsSentence = true,
        });

        // A long name needs more of the room than a short one, or it could not be read.
        var letters = things.Sum(static thing => LettersOf(thing.Name));

        foreach (var (icon, name) in things)
        {
            Add(new Column
            {
                Width = MathF.Min(WidestThing, Room * LettersOf(name) / letters),
                Across = Placing.Middle,
                Content =
                {
                    new Image { Sprite = icon, Size = new Vector2(76) },
                    new Label(name) { Style = Letters.Name with { Size = 34 } },
                },
            });
        }
    }

    private static int LettersOf(string name) => Math.Max(name.Length, ShortestName);
}

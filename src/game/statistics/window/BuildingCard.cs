using Shaftwell.Ui;

namespace Shaftwell.Statistics;

/// <summary>
/// The card of a building: its picture, its tier and three figures. A locked one shows what opens it instead, and one
/// that holds up its line grows by a warning.
/// </summary>
internal sealed class BuildingCard : Card
{
    private static readonly TextStyle NameStyle = Letters.Name with { Size = 44 };
    private static readonly TextStyle TierStyle = Letters.Name with { Size = 38, Colour = 0xB87400 };
    private static readonly TextStyle LabelStyle = Letters.Value with { Size = 32 };
    private static readonly TextStyle FigureStyle = Letters.Name with { Size = 38 };
    private static readonly Colour Line = ((Colour)0xE0BE88).WithAlpha(0.6f);

    private static readonly BoxLook Warning = Boxes.RedCard with
    {
        Shadow = new Shadow(((Colour)0xFF5A3C).WithAlpha(0.9f), 0, 12),
    };

    private readonly IconTile picture = new() { Size = new Vector2(186) };
    private readonly Label title = new() { Align = Placing.Start, Share = 1 };
    private readonly Label tier = new() { Align = Placing.End };
    private readonly Label rank = new() { Style = Letters.Name with { Colour = Inks.Faint }, Align = Placing.Start };
    private readonly Need[] needs = [new(), new(), new()];
    private readonly Row figures = new() { Spacing = 15 };
    private readonly Row condition;
    private readonly CandyButton alarm = new()
    {
        Tone = new Tone(0xFF9A5C, 0xEE4B2B, 0x98152F), Size = new Vector2(0, 84), Active = false,
        Style = Letters.Bright with { Size = 38 },
    };

    public BuildingCard()
    {
        Padding = new Edges(22, 18, 22, 25);
        condition = new Row
        {
            Spacing = 24, Across = Placing.Middle, Height = 84,
            Content = { new Image { Sprite = Icons.Lock, Size = new Vector2(56) }, rank },
        };
        Array.ForEach(needs, condition.Add);
        Add(new Column
        {
            Share = 1,
            Spacing = 14,
            Content =
            {
                new Row
                {
                    Spacing = 28,
                    Content =
                    {
                        picture,
                        new Column
                        {
                            Share = 1,
                            Spacing = 9,
                            Content =
                            {
                                new Row { Spacing = 14, Content = { title, tier } }, Progressbar, figures, condition,
                            },
                        },
                    },
                },
                alarm,
            },
        });
    }

    /// <summary>Warns that the building holds up its line, and leads there.</summary>
    public Button Alarm => alarm.Control;

    public string AlarmText
    {
        set => alarm.Text = value;
    }

    public Sprite AlarmIcon
    {
        set => alarm.Icon = value;
    }

    public ProgressbarSliced Progressbar { get; } = new() { Height = 26, Tone = Tones.Green };

    public Sprite Picture
    {
        set => picture.Icon = value;
    }

    public string Title
    {
        set => title.Text = value;
    }

    public string Tier
    {
        set => tier.Text = value;
    }

    /// <summary>The rank that it needs.</summary>
    public string Rank
    {
        set => rank.Text = value;
    }

    /// <summary>What opens it instead, once the player has that rank: three things at most, each with its picture.</summary>
    public IReadOnlyList<(Sprite? Picture, string Amount)> Needs
    {
        set
        {
            rank.Active = value.Count == 0;

            for (var i = 0; i < needs.Length; i++)
            {
                needs[i].Active = i < value.Count;

                if (i < value.Count)
                {
                    needs[i].Show(value[i].Picture, value[i].Amount);
                }
            }
        }
    }

    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public bool HasAlarm
    {
        get => alarm.Active;
        set
        {
            alarm.Active = value;
            Refresh();
        }
    }

    /// <summary>Adds a figure beside the others.</summary>
    /// <returns>Where its value is written.</returns>
    public Label AddFigure(string name)
    {
        if (figures.Children.Count > 0)
        {
            figures.Add(new Fill { Width = 3, Height = 76, Tint = Line });
        }

        var figure = new Label { Style = FigureStyle, Align = Placing.Start };
        figures.Add(new Column
        {
            Share = 1, Content = { new Label(name) { Style = LabelStyle, Align = Placing.Start }, figure },
        });
        return figure;
    }

    private void Refresh()
    {
        Box = IsLocked ? Boxes.LockedCard : HasAlarm ? Warning : Boxes.Card;
        picture.IsLocked = IsLocked;
        picture.Tone = HasAlarm ? Tones.Rose : Tones.Sky;
        title.Style = IsLocked ? NameStyle with { Colour = Inks.Faint } : NameStyle;
        tier.Style = IsLocked ? TierStyle with { Colour = Inks.Faint } : TierStyle;
        figures.Active = !IsLocked;
        condition.Active = IsLocked;
    }

    private sealed class Need : Row
    {
        private readonly Image picture = new() { Size = new Vector2(56) };
        private readonly Label amount = new() { Style = Letters.Name };

        public Need()
        {
            (Spacing, Across) = (10, Placing.Middle);
            Add(picture);
            Add(amount);
        }

        public void Show(Sprite? sprite, string text) => (picture.Sprite, amount.Text) = (sprite, text);
    }
}

using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>What stands over the scene, and the brighter cards of shops.</summary>
internal sealed class SignsPage : Column
{
    public SignsPage()
    {
        Width = 1000;
        Spacing = 40;
        Add(Line(
            new WorldSign(),
            new WorldSign { IsLit = false },
            new WorldSign { Icon = Icons.GoldBar },
            new PointerSign { Picture = new Sprite("pictures", "exchange-1"), Heading = new Vector2(1, 1) },
            new Ring { Value = 0.3f }));
        Add(Line(
            new StorePlate { Icon = Icons.Ore, Text = "12.1 K", Value = 0.3f },
            new StorePlate { Icon = Icons.Ore, Text = "48.9 K", Value = 0.9f },
            new StorePlate { Icon = Icons.Ore, Text = "52.1 K", IsFull = true },
            new StorePlate { Icon = Icons.Ore, Text = "52.1 K", Warns = true }));
        Add(Line(
            new Label("<sprite=2> +12.4 K") { Style = Letters.Gain },
            new Chip { Text = "Refinery <color=#FFE37A>37</color>" },
            new RankBadge { Rank = 3, Size = new Vector2(120) },
            new RankBadge { Rank = 19, Size = new Vector2(120) },
            new RankBadge { Rank = 28, Size = new Vector2(120) }));
        Add(Line(
            new Image { Sprite = new Sprite("pictures", "dumper"), Size = new Vector2(260, 180), Edge = 7 },
            new Image { Sprite = new Sprite("pictures", "refinery-3"), Size = new Vector2(200), Edge = 7, IsGrey = true },
            new Portrait { Who = new Sprite("manager_avatar", "esther"), IsGrey = true }));
        Add(Line(
            Offer("Silver chest", Icons.ChestSilver, Tones.Blue),
            Offer("Royal chest", Icons.ChestRoyal, Tones.Purple)));
    }

    private static Row Line(params Element[] parts)
    {
        var row = new Row { Spacing = 40, Along = Placing.Middle };
        Array.ForEach(parts, row.Add);
        return row;
    }

    private static Poster Offer(string name, Sprite picture, Tone tone)
    {
        var poster = new Poster { Tone = tone };
        poster.Add(new Column
        {
            Anchor = Anchor.Fill, Padding = new Edges(18, 12, 18, 24), Across = Placing.Middle,
            Content =
            {
                new Label(name) { Style = Letters.Bright },
                new Image { Sprite = picture, Share = 1, Width = 220 },
                new CandyButton { Text = "50", Icon = Icons.Gem, Size = new Vector2(290, 88) },
            },
        });
        return poster;
    }
}

/*
 * Lays example widgets over the whole area at fixed offsets from its edges. The constructor adds
 * them one after another, and the counters pass through a helper that gives them a common height
 * on the screen. The mission panel is a nested class that builds its own row of icon, texts and
 * reward. Numbers and texts are written in by hand, so nothing here follows a player's state.
 */
using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using static Gallery.Phrases;

namespace Gallery;

/// <summary>The widgets that lie over the scene, in their places.</summary>
public sealed class HudPage : Element
{
    public HudPage()
    {
        Anchor = Anchor.Fill;
        Add(new ProgressbarSliced
        {
            Anchor = Anchor.TopLeft, Offset = new Vector2(140, -151), Size = new Vector2(470, 34), Tone = Tones.Yellow,
            Value = 0.68f, Text = "8 / 12",
        });
        Add(Place(new CounterPlate(Icons.Coin, isLarge: true), 150, "12.48 M", "+384.2 K / min"));
        Add(new RankBadge { Rank = 12, Anchor = Anchor.TopLeft, Offset = new Vector2(-2, -8) });
        Add(Place(new CounterPlate(Icons.Gem), 652, "1 245"));
        Add(Place(new CounterPlate(Icons.Token) { Width = 126 }, 934, "38"));

        Add(new MissionPanel { Anchor = Anchor.Bottom, Offset = new Vector2(0, 38) });
    }

    /// <summary>
    /// Changes the plate it is given and returns the same one, so that it can be made, placed and
    /// added in one expression. Without a note the text is set to empty.
    /// </summary>
    private static CounterPlate Place(CounterPlate plate, float x, string number, string note = "")
    {
        plate.Anchor = Anchor.TopLeft;
        plate.Offset = new Vector2(x, -30);
        plate.Number.Text = number;
        plate.Note.Text = note;
        return plate;
    }

    private sealed class MissionPanel : Graphic
    {
        /// <summary>
        /// The row just fits: 112 for the icon, 420 for the texts, 180 for the reward, two gaps of
        /// 26 and 20 at either side make 804 of the 816. Widening one part means widening the
        /// panel.
        /// </summary>
        public MissionPanel()
        {
            Size = new Vector2(816, 156);
            Look = Boxes.Frame with { Radius = 38, Edge = 5 };
            // The bar does not work out its share from its text: 340 / 500 is the 0.68 given as
            // its value, so change both together.
            var texts = new Column
            {
                Width = 420,
                Spacing = 6,
                Content =
                {
                    new Label(Say("Cast 500 gold bars")) { Style = Letters.Bright, Align = Placing.Start },
                    new ProgressbarSliced { Height = 38, Value = 0.68f, Tone = Tones.Green, Text = "340 / 500" },
                },
            };
            var reward = new Graphic { Look = Boxes.Plate with { Radius = 28 }, Size = new Vector2(180, 104) };
            reward.Add(new Row
            {
                Anchor = Anchor.Fill, Along = Placing.Middle, Spacing = 6,
                Content =
                {
                    new Image { Sprite = Icons.Gem, Size = new Vector2(76) },
                    new Label("10") { Style = Letters.Bright with { Size = 50 } },
                },
            });
            Add(new Row
            {
                Anchor = Anchor.Fill, Padding = new Edges(20, 0, 20, 10), Spacing = 26,
                Content = { new IconTile { Icon = Icons.GoldBar, Size = new Vector2(112) }, texts, reward },
            });
        }
    }
}

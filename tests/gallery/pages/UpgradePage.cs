using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using static Gallery.Phrases;

namespace Gallery;

/// <summary>A whole window of a building, put together from the kit.</summary>
public sealed class UpgradePage : Element
{
    public UpgradePage()
    {
        Anchor = Anchor.Fill;
        var window = new WindowFrame(hasTabs: true)
        {
            Title = Say("Refinery"),
            Tabs =
            {
                new TabToggleResizeable { Icon = Icons.GoldBar, Text = Say("Gold"), IsChosen = true },
                new TabToggleResizeable { Icon = Icons.Diamond, Text = "Diamond" },
                new TabToggleResizeable { Icon = Icons.Ruby, Text = "Ruby", HasAlarm = true },
                new TabToggleResizeable { Icon = Icons.Emerald, Text = "Emerald", IsLocked = true },
            },
            Anchor = Anchor.Bottom,
            Offset = new Vector2(0, 36),
            Height = 1614,
            Content =
            {
                new TierHead(),
                new PaperList
                {
                    Share = 1,
                    Content =
                    {
                        new UpgradeRow(Say("Melting speed"), Icons.Speed, 37, "2.40 K", "2.52 K / min", "12.5 K"),
                        new UpgradeRow(Say("Ore store"), Icons.Capacity, 21, "800", "860 t", "1.96 M", false),
                        new UpgradeRow(Say("Loading time"), Icons.LoadTime, 50, Say("0.8 s per lorry")),
                        new LockedRow(),
                        new LockedRow(),
                    },
                },
                new Row
                {
                    Spacing = 12,
                    Content = { new ManagerCard(), new FreePlace(), new FreePlace() },
                },
                new TierButton(),
            },
        };
        Add(new ShadingUI());
        Add(window);
    }

    private sealed class TierHead : Row
    {
        public TierHead()
        {
            Spacing = 26;
            Add(new IconTile { Icon = new Sprite("pictures", "refinery-2"), Size = new Vector2(158) });
            Add(new Column
            {
                Share = 1,
                Spacing = 16,
                Content =
                {
                    new Row
                    {
                        Spacing = 18,
                        Content =
                        {
                            new Label(Say("Tier") + " 2") { Style = Letters.Name with { Size = 46 } },
                            new Label(Say("Steam furnace"))
                            {
                                Style = Letters.FaintSentence, Align = Placing.Start, Share = 1,
                            },
                            new Label("120 / 120") { Style = Letters.Better },
                        },
                    },
                    new ProgressbarSliced { Height = 46, Value = 0.66f, Tone = Tones.Green, Text = "66 %" },
                },
            });
        }
    }

    private sealed class UpgradeRow : Card
    {
        public UpgradeRow(
            string name,
            Sprite icon,
            int level,
            string now,
            string next = "",
            string price = "",
            bool isAffordable = true)
        {
            var isFinished = price.Length == 0;
            Box = isFinished ? Boxes.GoldenCard : Boxes.Card;
            Add(new IconTile { Icon = icon });
            Add(new Column
            {
                Share = 1,
                Spacing = 4,
                Content =
                {
                    new Label(name) { Style = Letters.Name, Align = Placing.Start },
                    new ProgressbarSliced
                    {
                        Value = level / 50f, Text = $"{level} / 50", Tone = isFinished ? Tones.Yellow : Tones.Blue,
                    },
                    new Row
                    {
                        Spacing = 10,
                        Content =
                        {
                            new Label(now) { Style = Letters.Value },
                            new Image { Sprite = Icons.ArrowRight, Size = new Vector2(36), Active = next.Length > 0 },
                            new Label(next) { Style = Letters.Better },
                        },
                    },
                },
            });

            if (isFinished)
            {
                Add(new Row
                {
                    Width = 256, Along = Placing.Middle, Spacing = 10,
                    Content =
                    {
                        new Image { Sprite = Icons.Check, Size = new Vector2(78) },
                        new Label(Say("Max")) { Style = Letters.Title },
                    },
                });
            }
            else
            {
                Add(new PriceButton { Text = price, IsAffordable = isAffordable });
            }
        }
    }

    private sealed class LockedRow : Card
    {
        private static readonly TextStyle Faint = Letters.Name with { Colour = Inks.Faint };

        public LockedRow()
        {
            Box = Boxes.LockedCard;
            Add(new IconTile { Icon = Icons.Power, IsLocked = true });
            Add(new Column
            {
                Share = 1,
                Spacing = 8,
                Content =
                {
                    new Label(Say("Overdrive")) { Style = Faint, Align = Placing.Start },
                    new Label(Say("Comes with tier 3")) { Style = Letters.FaintSentence, Align = Placing.Start },
                },
            });
            Add(new CandyButton { Icon = Icons.Lock, Text = Say("Tier") + " 3", IsUsable = false });
        }
    }

    private sealed class ManagerCard : Card
    {
        public ManagerCard()
        {
            Share = 1;
            Height = 122;
            Padding = new Edges(14, 6, 14, 13);
            Spacing = 20;
            Add(new Portrait { Who = new Sprite("manager_avatar", "rosa"), Tone = Tones.Purple, Size = new(98) });
            Add(new Label("× 1.3") { Style = Letters.Better with { Size = 48 } });
        }
    }

    private sealed class FreePlace : Row
    {
        public FreePlace()
        {
            Share = 1;
            Add(new EmptyPlace
            {
                Share = 1,
                Content =
                {
                    new RoundButton(88, 0.6f) { Icon = Icons.Plus, Tone = Tones.Green },
                    new Label(Say("Manager")) { Style = EmptyPlace.Style },
                },
            });
        }
    }

    private sealed class TierButton : HazardStripes
    {
        private static readonly TextStyle Note = Letters.Bright with { Size = 34 };

        public TierButton()
        {
            Height = 182;
            var button = new CandyButton { Tone = Tones.Yellow, Anchor = Anchor.Fill, Inset = new Edges(26, 20) };
            var price = new Graphic { Look = Boxes.Plate with { Radius = 30 }, Size = new Vector2(324, 88) };
            price.Add(new Label("<sprite=2> 45.0 M") { Style = Letters.Button, Anchor = Anchor.Fill });
            button.Content.Add(new Image { Sprite = Icons.ArrowUp, Size = new Vector2(96) });
            button.Content.Add(new Column
            {
                Share = 1,
                Content =
                {
                    new Label(Say("Build tier 3")) { Style = Letters.Button, Align = Placing.Start },
                    new Label(Say("Opens Overdrive")) { Style = Note, Align = Placing.Start },
                },
            });
            button.Content.Add(price);
            Add(button);
        }
    }
}

/*
 * Stacks rows of widgets in a column 1000 wide, so that their looks can be compared at a glance.
 * The constructor does all the work: a loop makes a row of buttons for each tone, and the calls
 * after it add rows with contents of their own. The values are fixed examples, and no handlers are
 * attached here.
 */
using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>All buttons and switches in all their states.</summary>
internal sealed class ButtonsPage : Column
{
    public ButtonsPage()
    {
        Width = 1000;
        Spacing = 28;

        // Each pair gives one row with the same text three times: plain, with an icon and
        // unusable. Another tone needs only another pair.
        foreach (var (text, tone) in new[]
        {
            ("Upgrade", Tones.Green), ("Claim", Tones.Yellow), ("Close", Tones.Blue), ("Video", Tones.Purple),
            ("Delete", Tones.Red),
        })
        {
            Add(new Row
            {
                Spacing = 24,
                Content =
                {
                    new CandyButton { Text = text, Tone = tone, Share = 1 },
                    new CandyButton { Text = text, Tone = tone, Share = 1, Icon = Icons.Gem },
                    new CandyButton { Text = text, Tone = tone, Share = 1, IsUsable = false },
                },
            });
        }

        // No tone is set here, so the button's default shows, while equal shares test texts of
        // very different length and script.
        Add(new Row
        {
            Spacing = 24,
            Content =
            {
                new CandyButton { Text = "Улучшить", Share = 1 },
                new CandyButton { Text = "Sofort verladen lassen", Share = 1 },
                new CandyButton { Text = "升级金矿", Share = 1 },
            },
        });
        // The second switch sets nothing and so shows the state a new one starts in.
        Add(new Row
        {
            Spacing = 24,
            Content =
            {
                new ToggleView { IsOn = true },
                new ToggleView(),
                new Ring { Value = 0.7f },
                new Flag { Text = "−30 %" },
                new Flag { Text = "New!", Tone = Tones.Green },
                new Chip { Text = "4d 12h", Icon = Icons.Clock },
            },
        });
        Add(new Row
        {
            Spacing = 24, Content = { new SlideBar { Height = 44, Share = 1 }, new RarityMarks(4, Tones.Legendary) },
        });
        Add(new Row
        {
            Spacing = 24,
            Content =
            {
                new Portrait { Who = new Sprite("manager_avatar", "esther"), Tone = Tones.Legendary, Size = new(160) },
                new Portrait { Who = new Sprite("manager_avatar", "bruno"), Size = new Vector2(160) },
                new SpeechPanel { Text = "The refinery is full of ore! Tap the arrow.", Width = 560 },
            },
        });
        Add(new HazardStripes { Height = 90 });
    }
}

using System.Numerics;
using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>A round button over the scene, with its name or a running time below and a badge for news.</summary>
public sealed class HudButton : RoundButton
{
    private readonly Label caption = new()
    {
        Anchor = Anchor.Bottom, Offset = new Vector2(0, -24), Size = new Vector2(164, 40), Style = Letters.Caption,
        IsInLayout = false,
    };

    private readonly Chip time = new() { Active = false };

    private readonly Badge badge = new()
    {
        Anchor = Anchor.TopRight, Pivot = new Vector2(0.5f), Offset = new Vector2(-16, -18), IsInLayout = false,
    };

    public HudButton()
    {
        Add(caption);
        Add(new Element
        {
            Anchor = Anchor.Bottom, Offset = new Vector2(0, -23), Size = new Vector2(176, 38), IsInLayout = false,
            Content = { time },
        });
        Add(badge);
    }

    public string Caption
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <summary>Takes the place of the name while something runs.</summary>
    public string Time
    {
        get => time.Text;
        set
        {
            time.Text = value;
            time.Active = value.Length > 0;
            caption.Active = value.Length == 0;
        }
    }

    /// <summary>How much is new; nothing hides the badge.</summary>
    public string News
    {
        get => badge.Text;
        set => badge.Text = value;
    }
}

using System.Numerics;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>A tab with an icon. The chosen one is wide, shows its name and runs into the paper.</summary>
public sealed class Tab : Graphic
{
    private const double GrowTime = 0.2;

    private static readonly TabLook Chosen = new(true);
    private static readonly TabLook Waiting = new(false);

    private readonly Image icon = new() { Size = new Vector2(76) };
    private readonly Label label = new() { Style = Letters.Name };
    private readonly Image padlock = new()
    {
        Sprite = Icons.Lock, Anchor = Anchor.BottomRight, Size = new Vector2(50), Offset = new Vector2(12, -2),
        Active = false,
    };

    private readonly Image alarm = new()
    {
        Sprite = Icons.Warning, Anchor = Anchor.TopRight, Size = new Vector2(62), Offset = new Vector2(12, 24),
        IsInLayout = false, Active = false,
    };

    public Tab()
    {
        icon.Add(padlock);
        Add(Control);
        Add(new Row
        {
            Anchor = Anchor.Fill, Padding = new Edges(12, 0, 12, 4), Spacing = 10, Along = Placing.Middle,
            Content = { icon, label },
        });
        Add(alarm);
        Control.Changed.Add(_ => Show(immediately: false));
        Show(immediately: true);
    }

    public Toggle Control { get; } = new();

    /// <summary>Its width while it is chosen, and while it is not.</summary>
    public (float Chosen, float Waiting) Widths
    {
        get;
        init
        {
            field = value;
            Show(immediately: true);
        }
    } = (380, 176);

    public bool IsChosen
    {
        get => Control.IsOn;
        set => Control.IsOn = value;
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.Sprite = value;
    }

    public bool IsLocked
    {
        get => padlock.Active;
        set
        {
            padlock.Active = value;
            icon.IsGrey = value;
            Control.IsUsable = !value;
        }
    }

    /// <summary>Whether something behind it needs the player.</summary>
    public bool HasAlarm
    {
        get => alarm.Active;
        set => alarm.Active = value;
    }

    private void Show(bool immediately)
    {
        Look = IsChosen ? Chosen : Waiting;
        label.Active = IsChosen;
        var size = IsChosen ? new Vector2(Widths.Chosen, 98) : new Vector2(Widths.Waiting, 90);

        if (immediately || !IsActive)
        {
            Size = size;
        }
        else
        {
            this.AnimateSize(size).Over(GrowTime);
        }
    }
}

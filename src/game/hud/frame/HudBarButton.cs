using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>A door in the bar: an icon with its name, and a badge for news. It is there once the player has earned it.</summary>
public sealed class HudBarButton : Element
{
    private const float DoorWidth = 200;
    private const float PressedSize = 0.88f;

    private readonly Label caption = new()
    {
        Anchor = Anchor.Bottom, Offset = new Vector2(0, 4), Size = new Vector2(188, 40), Style = Letters.Caption,
    };

    private readonly Badge badge = new()
    {
        Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(60, -25), IsInLayout = false,
    };

    /// <param name="icon">Its picture.</param>
    /// <param name="name">The key of its name.</param>
    public HudBarButton(Sprite icon, string name)
    {
        Size = new Vector2(DoorWidth, HudBar.BarHeight);
        TakesTaps = true;
        Active = false;
        Icon.Sprite = icon;
        caption.Add(new LocalizeText(name));
        Control = new SWUIButton
        {
            Animation = new SWUIButtonTapScaleAnimation
            {
                Target = Icon, DownScale = PressedSize, AnimationDuration = 0.1,
                EaseDown = Ease.OutBack, EaseUp = Ease.OutBack,
            },
        };
        Add(Control);
        Add(Icon);
        Add(caption);
        Add(badge);
    }

    public SWUIButton Control { get; }

    public Image Icon { get; } = new() { Anchor = Anchor.Top, Offset = new Vector2(0, -1), Size = new Vector2(98) };

    /// <summary>How much is new behind it, or "!"; nothing hides the badge.</summary>
    public string News
    {
        get => badge.Text;
        set => badge.Text = value;
    }

    /// <summary>Opens the door for good: it springs up while its neighbours make room.</summary>
    public void Arrive()
    {
        if (Active)
        {
            return;
        }

        var bar = (HudBar)Parent!;
        bar.Active = true;
        Active = true;
        Size = Vector2.One;
        Icon.Scale = Vector3.Zero;
        caption.Alpha = 0;
        this.AnimateSize(new Vector2(DoorWidth, HudBar.BarHeight)).Over(0.25).With(Ease.InOutQuad);
        Icon.AnimateScale(1).After(0.15).Over(0.4).With(Ease.OutBack);
        caption.AnimateAlpha(1).After(0.3).Over(0.2);
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Opens the window with a deal.</summary>
/// <typeparam name="TWindow">The window.</typeparam>
public sealed class DealButton<TWindow> : DealButton
    where TWindow : BaseWindow
{
    public DealButton() => Control.SceneObject.Add(
        new BaseScreenButton<TWindow> { IsCloseWindow = false, Queue = QueueOptions.Force });
}

/// <summary>
/// Something that can be had for a while: a round button. It comes at the end of its row, so that no finger finds it where another
/// was; when it has gone, those behind it close up.
/// </summary>
public class DealButton : Element
{
    public const float Diameter = 98;

    private const float Gap = 30;

    /// <summary>So much lower stands a button with a clock over its head: its neighbour has one at the foot.</summary>
    private const float RoomForWait = 16;

    private const double MoveDuration = 0.25;

    private readonly Rays rays = new(0xFFE25A, 0xFFE25A) { Size = new Vector2(2.2f * Diameter), Active = false };
    private readonly RoundButton button = new(Diameter) { Anchor = Anchor.Top, Pivot = new Vector2(0.5f) };
    private readonly Chip note = new()
    {
        Anchor = Anchor.Bottom, Pivot = new Vector2(0.5f), Active = false, IsInLayout = false,
    };

    private readonly Chip wait = new()
    {
        Anchor = Anchor.Top,
        Pivot = new Vector2(0.5f),
        Offset = new Vector2(0, -10),
        Icon = Icons.Clock,
        IsInLayout = false,
        Active = false,
    };

    private readonly Label factor = new()
    {
        Anchor = Anchor.TopRight, Pivot = new Vector2(0.5f), Offset = new Vector2(-18, -22), IsInLayout = false,
        Style = Letters.Button with { Foot = 0xA4EC4C },
    };

    /// <summary>Keeps taps from the button and from what lies behind it.</summary>
    private readonly Element guard = new() { Anchor = Anchor.Fill, TakesTaps = true, Active = false };

    public DealButton()
    {
        Size = new Vector2(Diameter, Diameter + Gap);
        Active = false;
        button.Offset = Place;
        button.Add(new CanvasLayer("Light") { Order = HudFrame.LightOrder, Content = { rays } });
        button.Add(factor);
        button.Add(note);
        button.Add(wait);
        button.Add(new TakesRoom(SignRank.Button) { Margin = new Edges(0, 0, 0, Gap) });
        Add(button);
        Add(guard);
    }

    public Button Control => button.Control;

    /// <summary>The key of what it is called. An offer says that itself.</summary>
    public string Title { get; init; } = "";

    public Sprite? Icon
    {
        set => button.Icon = value;
    }

    public Tone Tone
    {
        init => button.Tone = value;
    }

    /// <summary>Such as "×2": text over one icon, so that no picture has numbers in it.</summary>
    public string Factor
    {
        set => factor.Text = value;
    }

    /// <summary>At its foot: how long it runs, or how much of it is left.</summary>
    public string Note
    {
        set => note.ShowIfAny(value);
    }

    /// <summary>Half a clock behind another one would only be a stain.</summary>
    public bool ShowsNote
    {
        set => note.AnimateAlpha(value ? 1 : 0).Over(MoveDuration);
    }

    /// <summary>Over its head, with a clock: how long one has to wait for it.</summary>
    public string Wait
    {
        set
        {
            var wasActive = wait.Active;
            wait.ShowIfAny(value);

            if (wait.Active != wasActive)
            {
                button.AnimateOffset(Place).Over(MoveDuration).With(Ease.InOutQuad);

                if (IsOffered)
                {
                    MakeRoom();
                }
            }
        }
    }

    /// <summary>Whether it can be taken just now.</summary>
    public bool Shines
    {
        get => rays.Active;
        set => rays.Active = value;
    }

    /// <summary>Whether a tap does anything. It looks the same, for what it tells is good news.</summary>
    public bool IsUsable
    {
        get => !guard.Active;
        set => guard.Active = !value;
    }

    /// <summary>Whether it is there at all.</summary>
    public bool IsOffered
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            this.StopAnimations();
            button.StopAnimations();

            if (value)
            {
                Come();
            }
            else
            {
                Go();
            }
        }
    }

    private float Head => wait.Active ? RoomForWait : 0;

    private Vector2 Place => new(0, -Head - (Diameter / 2));

    private void Come()
    {
        SiblingIndex = int.MaxValue;
        Active = true;
        Height = 1;
        button.Scale = Vector3.Zero;
        MakeRoom();
        button.Offset = Place;
        button.AnimateScale(1).Over(0.5).With(Ease.OutBack);

        if (Title.Length > 0)
        {
            NameTag.Show(button, Title);
        }
    }

    private void MakeRoom() =>
        this.AnimateSize(Size with { Y = Head + Diameter + Gap }).Over(MoveDuration).With(Ease.InOutQuad);

    private void Go() => button.AnimateScale(0.1f).Over(0.3).With(Ease.InBack).Then(() =>
        this.AnimateSize(Size with { Y = 1 }).Over(0.2).With(Ease.InOutQuad).Then(() => Active = false));
}

namespace Shaftwell.Ui;

/// <summary>
/// A box to press: its face sinks while it is held, and what lies on the face sinks with it. However small it looks, it
/// is easy to hit.
/// </summary>
public abstract class Pressable : Graphic
{
    private static readonly Vector2 LeastTouch = new(144, 120);

    private Tone tone = Tones.Green;
    private bool isDimmed;

    protected Pressable()
    {
        Add(Control);
        Add(Face);
        Control.StateChanged.Add(_ => Refresh());
    }

    /// <summary>Tells when it is clicked, and whether it can be.</summary>
    public SWUIButton Control { get; } = new();

    /// <summary>Adds something that happens on a click.</summary>
    public Action Clicked
    {
        init => Control.Clicked.Add(value);
    }

    /// <summary>Whether it goes on clicking while it is held.</summary>
    public bool EnableHoldRepetitiveTap
    {
        init => Control.EnableHoldRepetitiveTap = value;
    }

    public bool IsUsable
    {
        get => Control.IsUsable;
        set => Control.IsUsable = value;
    }

    public Tone Tone
    {
        get => tone;
        set
        {
            if (tone != value)
            {
                tone = value;
                Refresh();
            }
        }
    }

    /// <summary>What lies on the face.</summary>
    public override Element Content => Face;

    protected Row Face { get; } = new() { Anchor = Anchor.Fill, Along = Placing.Middle };

    protected bool LooksDisabled => isDimmed || !IsUsable;

    /// <summary>Makes it grey although it can be pressed: the answer is then what is missing.</summary>
    protected void Dim(bool dims)
    {
        if (isDimmed != dims)
        {
            isDimmed = dims;
            Control.EnableHoldRepetitive(Control.EnableHoldRepetitiveTap && !dims);
            Refresh();
        }
    }

    protected abstract BoxLook MakeBox(Tone tone, float height);

    protected virtual void Refresh()
    {
        var height = ActualSize.Y;

        if (height <= 0)
        {
            return;
        }

        var box = MakeBox(tone, height);
        var look = LooksDisabled ? Boxes.Disabled(box) : box;
        look = Control.State == ControlState.Pressed ? Boxes.Pressed(look) : look;
        Look = look;
        Face.Inset = new Edges(0, look.Sunk, 0, box.Lip - look.Sunk);
    }

    protected override void SizeChanged()
    {
        var missing = Vector2.Max(Vector2.Zero, LeastTouch - ActualSize) / 2;
        Control.HitArea.Padding = new Edges(missing.X, missing.Y);
        Refresh();
    }
}

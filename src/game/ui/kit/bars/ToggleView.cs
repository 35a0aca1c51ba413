/*
 * Shows a switch whose knob slides between two sides. The state lives in Control alone: IsOn
 * passes through to it, and its Changed event leads to SetState, which repaints the groove and
 * moves the knob. The constructor places the knob itself, as nothing has changed by then.
 */
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>Turns something on and off. Grey with a cross, or green with a tick.</summary>
public sealed class ToggleView : Graphic
{
    private const double SlideTime = 0.2;

    private static readonly Fade EnabledColor = new(0x2F9A22, 0x6AD63A);
    private static readonly Fade DisabledColor = new(0x8E98B2, 0xB9C2D6);
    private static readonly BoxLook Groove = Boxes.Groove with { Edge = 5, Depth = 0.2f };

    private readonly Graphic knob = new()
    {
        Look = Boxes.Button(Tones.White, 6, BoxLook.Round) with { Gloss = 0 }, Size = new Vector2(82),
    };

    private readonly Image tick = new()
    {
        Sprite = Icons.Check, Anchor = Anchor.Left, Offset = new Vector2(20, 0), Size = new Vector2(47),
    };

    private readonly Image cross = new()
    {
        Sprite = Icons.Close, Anchor = Anchor.Right, Offset = new Vector2(-20, 0), Size = new Vector2(47), Alpha = 0.6f,
    };

    public ToggleView()
    {
        Size = new Vector2(168, 84);
        TapMargin = 18;
        Add(Control);
        Add(tick);
        Add(cross);
        Add(knob);
        Control.Changed.Add(SetState);
        Show();
        knob.Offset = KnobPlace;
    }

    public Toggle Control { get; } = new();

    public bool IsOn
    {
        get => Control.IsOn;
        set => Control.IsOn = value;
    }

    /// <summary>
    /// A quarter of the width of 168 to either side, which brings the knob to the middle of one
    /// half.
    /// </summary>
    private Vector2 KnobPlace => new(IsOn ? 42 : -42, 0);

    private void SetState(bool isOn)
    {
        // Show and KnobPlace read Control, not the argument, so Control must hold the new state
        // before it raises Changed.
        Show();

        if (IsActive)
        {
            Sounds.Click.Play();
            knob.AnimateOffset(KnobPlace).Over(SlideTime);
        }
        else
        {
            // While inactive it takes its new place at once, without sound or slide.
            knob.Offset = KnobPlace;
        }
    }

    private void Show()
    {
        Look = Groove with { Face = IsOn ? EnabledColor : DisabledColor };
        // The tick sits left and the cross right, each on the side that the knob leaves free.
        tick.Active = IsOn;
        cross.Active = !IsOn;
    }
}

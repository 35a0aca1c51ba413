namespace Shaftwell.Ui;

/// <summary>
/// A tab with an icon. The chosen one shows its name and runs into the paper. Where there is no room for all names, it is
/// wider than the others.
/// </summary>
public sealed class TabToggleResizeable : Row
{
    private const double GrowTime = 0.2;
    private const float CallScale = 1.35f;
    private const double CallDuration = 0.16;

    /// <summary>They have less room beside them.</summary>
    private const float WordsCallScale = 1.15f;

    private static readonly TabLook Chosen = new(true);
    private static readonly TabLook Waiting = new(false);
    private static readonly TextStyle WaitingName = Letters.Name with { Colour = 0xC9DAFF };

    private readonly Image icon = new() { Size = new Vector2(76) };
    private readonly Label label = new() { Style = Letters.Name };
    private readonly Column words = new() { Along = Placing.Middle, Across = Placing.Middle };
    private readonly Image padlock = new()
    {
        Sprite = Icons.Lock, Anchor = Anchor.BottomRight, Size = new Vector2(50), Offset = new Vector2(0, -2),
        Active = false,
    };

    private readonly Image alarm = new()
    {
        Sprite = Icons.Warning, Anchor = Anchor.TopRight, Size = new Vector2(62), Offset = new Vector2(12, 24),
        IsInLayout = false, Active = false,
    };

    private readonly Image advice = new()
    {
        Sprite = Icons.ArrowUp, Anchor = Anchor.BottomRight, Size = new Vector2(56), Offset = new Vector2(10, -12),
        Active = false,
    };

    private readonly Button lockButton = new();
    private readonly Element lockArea = new() { Anchor = Anchor.Fill, IsInLayout = false, TakesTaps = true, Active = false };

    public TabToggleResizeable()
    {
        words.Add(label);
        icon.Add(padlock);
        icon.Add(advice);
        advice.Add(new Pulse { Scale = 1.3f, SwellTime = 0.5 });
        lockArea.Add(lockButton);
        Padding = new Edges(12, 0, 12, 10);
        Spacing = 8;
        Along = Placing.Middle;
        Add(Control);
        Add(icon);
        Add(words);
        Add(alarm);
        Add(lockArea);
        ResetOnValueChangedCallback();
        OnValueChanged(IsChosen, immediate: true);
    }

    public Toggle Control { get; } = new();

    /// <summary>Stands below its name, which leaves room for it.</summary>
    public Chip? Note
    {
        get;
        init
        {
            field = value;
            words.Add(value!);
            OnValueChanged(IsChosen, immediate: true);
        }
    }

    /// <summary>Its width while it is chosen, and while it is not. With equal ones it always shows its name.</summary>
    public (float Chosen, float Waiting) Widths
    {
        get;
        init
        {
            field = value;
            OnValueChanged(IsChosen, immediate: true);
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
            lockArea.Active = value;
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

    /// <summary>Whether something behind it helps the player most.</summary>
    public bool IsAdvised
    {
        get => advice.Active;
        set => advice.Active = value;
    }

    /// <summary>Calls the player.</summary>
    public void PointOut()
    {
        icon.Jump(CallScale, CallDuration).BackAndForth(4);
        words.Jump(WordsCallScale, CallDuration).BackAndForth(4);
    }

    /// <summary>Adds an answer to taps on it while it is locked.</summary>
    public void SetLockCallback(Action callback) => lockButton.Clicked.Add(callback);

    public void RemoveLockCallbacks() => lockButton.Clicked.Clear();

    /// <summary>Lets it go on changing its size after its owner has cleared the listeners of its control.</summary>
    public void ResetOnValueChangedCallback() => Control.Changed.Add(Resize);

    private void Resize(bool isChosen) => OnValueChanged(isChosen, immediate: false);

    private void OnValueChanged(bool isChosen, bool immediate)
    {
        Box = isChosen ? Chosen : Waiting;
        label.Active = isChosen || Widths.Chosen == Widths.Waiting;
        label.Style = (isChosen ? Letters.Name : WaitingName) with { Size = Note == null ? 42 : 36 };
        var size = isChosen ? new Vector2(Widths.Chosen, 104) : new Vector2(Widths.Waiting, 96);

        if (immediate || !IsActive)
        {
            Size = size;
        }
        else
        {
            this.AnimateSize(size).Over(GrowTime);
        }
    }
}

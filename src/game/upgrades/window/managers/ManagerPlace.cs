using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>A place in a building where a manager can work. It is free or taken, or not there yet.</summary>
public sealed class ManagerPlace : Row
{
    private const float PlaceHeight = 92;
    private const float NodScale = 1.15f;
    private const double NodSeconds = 0.12;

    private readonly Portrait portrait = new() { Size = new Vector2(80) };
    private readonly Label name = new() { Style = Letters.Name with { Size = 30, LineHeight = 1.1f }, Align = Placing.Start };
    private readonly Image skill = new() { Size = new Vector2(42) };
    private readonly Label effect = new() { Style = Letters.Better with { Size = 36, LineHeight = 1.1f } };

    /// <summary>What he does, in words. There is room for it as long as nobody else can come.</summary>
    private readonly Label work = new() { Style = Letters.Value with { Size = 32 }, Align = Placing.Start, Share = 1 };
    private readonly Label freeText = new() { Style = EmptyPlace.Style };
    private readonly EmptyPlace free = new() { Share = 1 };
    private readonly RoundButton plus = new(88, 0.6f) { Icon = Icons.Plus, Tone = Tones.Green, LetsTapsThrough = true };
    private readonly Portrait missing = new() { Size = new Vector2(80), IsGrey = true, TakesTaps = false, Active = false };
    private readonly Card taken = new()
    {
        Share = 1, Height = PlaceHeight, Padding = new Edges(14, 4, 14, 10), Spacing = 10,
    };

    private readonly Row ability = new() { Spacing = 8 };

    /// <summary>What he brings. There is room for that, too.</summary>
    private readonly Chip income = new() { Icon = Icons.Coin, Style = Letters.Income with { Size = 38 }, Height = 54, Active = false };

    public ManagerPlace()
    {
        ability.Add(skill);
        ability.Add(effect);
        ability.Add(work);
        Share = 1;
        Height = PlaceHeight;
        Add(Button);
        free.Add(plus);
        free.Add(missing);
        free.Add(freeText);
        taken.Add(portrait);
        taken.Add(new Column
        {
            Share = 1, Content = { name, ability },
        });
        taken.Add(income);
        Add(free);
        Add(taken);
        Refresh();
    }

    public SWUIButton Button { get; } = new();

    public string FreeText
    {
        set => freeText.Text = value;
    }

    /// <summary>Who could take it once the player has found him. Without him somebody is there already, and a plus calls.</summary>
    public Sprite? Missing
    {
        set
        {
            missing.Who = value;
            missing.Active = value != null;
            plus.Active = value == null;
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>The face of the manager who works here.</summary>
    public Sprite? Who
    {
        get => portrait.Who;
        set
        {
            portrait.Who = value;
            Refresh();
        }
    }

    public string PersonName
    {
        set => name.Text = value;
    }

    /// <summary>The colour of his rarity.</summary>
    public Tone Tone
    {
        set => portrait.Tone = value;
    }

    /// <summary>A picture of what he makes better.</summary>
    public Sprite Skill
    {
        set => skill.Sprite = value;
    }

    public string Work
    {
        set => work.Text = value;
    }

    /// <summary>By how much.</summary>
    public string Effect
    {
        set => effect.Text = value;
    }

    /// <summary>The coins of a minute that there are with him only.</summary>
    public string Income
    {
        set => income.ShowIfAny(value);
    }

    /// <summary>The manager answers a tap that leads nowhere yet.</summary>
    public void Nod() => portrait.Jump(NodScale, NodSeconds);

    private void Refresh()
    {
        taken.Active = Who != null;
        free.Active = Who == null;
        work.Active = !IsOpen;

        // It leads nowhere yet, and so does not look like a button.
        taken.Box = IsOpen ? Boxes.Card : null;
        Active = Who != null || IsOpen;
    }
}

using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>A place in a building where a manager can work. It is free or taken, or not there yet.</summary>
public sealed class ManagerPlace : Row
{
    private const float PlaceHeight = 92;

    private readonly Portrait portrait = new() { Size = new Vector2(80) };
    private readonly Label name = new() { Style = Letters.Name with { Size = 30, LineHeight = 1.1f }, Align = Placing.Start };
    private readonly Image skill = new() { Size = new Vector2(42) };
    private readonly Label effect = new() { Style = Letters.Better with { Size = 36, LineHeight = 1.1f } };

    /// <summary>What he does, in words. There is room for it as long as nobody else can come.</summary>
    private readonly Label work = new() { Style = Letters.Value with { Size = 32 }, Align = Placing.Start, Share = 1 };
    private readonly Label freeText = new() { Style = EmptyPlace.Style };
    private readonly EmptyPlace free = new() { Share = 1 };
    private readonly Card taken = new()
    {
        Share = 1, Height = PlaceHeight, Padding = new Edges(14, 4, 14, 10), Spacing = 10,
    };

    private readonly Label nextLevel = new() { Style = Letters.Value with { Size = 28, LineHeight = 1.1f } };
    private readonly Chip opening = new() { Icon = Icons.Lock, Height = 42, Style = Letters.Caption with { Size = 28 } };

    /// <summary>When his next level can be had. Until then a tap gets that for an answer.</summary>
    private readonly Column future;
    private readonly Button refusal;

    public ManagerPlace()
    {
        future = new Column { Across = Placing.Middle, Content = { nextLevel, opening } };
        refusal = new Button(opening.Shake);
        Share = 1;
        Height = PlaceHeight;
        Add(Button);
        free.Add(new RoundButton(88, 0.6f) { Icon = Icons.Plus, Tone = Tones.Green, LetsTapsThrough = true });
        free.Add(freeText);
        taken.Add(portrait);
        taken.Add(new Column
        {
            Share = 1, Content = { name, new Row { Spacing = 8, Content = { skill, effect, work } } },
        });
        taken.Add(future);
        taken.Add(refusal);
        Add(free);
        Add(taken);
        Refresh();
    }

    public SWUIButton Button { get; } = new();

    public string FreeText
    {
        set => freeText.Text = value;
    }

    public string NextLevel
    {
        set => nextLevel.Text = value;
    }

    public string OpensAt
    {
        set => opening.Text = value;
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

    private void Refresh()
    {
        taken.Active = Who != null;
        free.Active = Who == null;
        work.Active = future.Active = !IsOpen;

        // Unless it is off, it takes the taps that are meant for the whole place.
        refusal.Enabled = !IsOpen;
        Active = Who != null || IsOpen;
        Button.IsUsable = IsOpen;
    }
}

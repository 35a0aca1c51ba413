using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Something that the player can turn on and off. While it is off it has no colours.</summary>
public sealed class SettingsOption : Card
{
    private readonly IconTile tile = new() { Size = new Vector2(110) };
    private readonly Label name = new() { Align = Placing.Start, Share = 1 };
    private readonly ToggleView choice = new();

    public SettingsOption()
    {
        Add(tile);
        Add(name);
        Add(choice);
        choice.Control.Changed.Add(_ => Refresh());
        Refresh();
    }

    public Sprite? Icon
    {
        get => tile.Icon;
        set => tile.Icon = value;
    }

    public Tone Tone
    {
        get => tile.Tone;
        set => tile.Tone = value;
    }

    public string Text
    {
        get => name.Text;
        set => name.Text = value;
    }

    public bool IsOn
    {
        get => choice.IsOn;
        set => choice.IsOn = value;
    }

    public Toggle Control => choice.Control;

    /// <summary>Adds something that happens when the player changes it.</summary>
    public Action<bool> Changed
    {
        init => choice.Control.Changed.Add(value);
    }

    private void Refresh()
    {
        tile.IsFaded = !IsOn;
        name.Style = IsOn ? Letters.Option : Letters.Option with { Colour = Inks.Faint };
    }
}

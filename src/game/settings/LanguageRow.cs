using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Tells the language of the game and leads to the others.</summary>
public sealed class LanguageRow : Card
{
    private readonly CandyButton change = new()
    {
        Text = Localization.Current.OwnName, Tone = Tones.Blue, Size = new Vector2(330, 104), Style = Letters.Bright,
    };

    public LanguageRow()
    {
        Add(new IconTile { Icon = Icons.Language, Tone = Tones.Sky, Size = new Vector2(110) });
        Add(new Label(Localization.GetTranslation("settings_language"))
        {
            Style = Letters.Option, Align = Placing.Start, Share = 1,
        });
        Add(change);
    }

    /// <summary>Adds something that happens when the player wants another one.</summary>
    public Action Clicked
    {
        init => change.Control.Clicked.Add(value);
    }
}

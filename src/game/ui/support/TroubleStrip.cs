namespace Shaftwell.Ui;

/// <summary>One quiet line about what the game cannot help itself.</summary>
public sealed class TroubleStrip : Chip
{
    public static readonly TextStyle Letters = new() { Size = 36, Colour = Inks.Cream };

    private const float AboveFoot = 316;
    private const double FadeSeconds = 0.3;

    public TroubleStrip()
    {
        Height = 72;
        Anchor = Anchor.Bottom;
        Offset = new Vector2(0, AboveFoot);
        Style = Letters;
        Icon = Icons.Warning;
        LetsTapsThrough = true;
        Alpha = 0;
    }

    /// <summary>Appears with a text, or goes away without one.</summary>
    public void Say(string? key)
    {
        if (key != null)
        {
            Text = Localization.GetTranslation(key);
        }

        this.AnimateAlpha(key == null ? 0 : 1).Over(FadeSeconds);
    }
}

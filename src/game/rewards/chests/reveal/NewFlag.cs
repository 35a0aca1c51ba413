using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Says that the player has not had this manager before.</summary>
internal sealed class NewFlag : Element
{
    /// <param name="height">Its right end stays where it is, however long the word is.</param>
    public NewFlag(float height) => Add(new Flag
    {
        Pivot = new Vector2(1, 0.5f),
        Text = Localization.GetTranslation("chest_new"),
        Tone = Tones.Green,
        Height = height,
        Style = Letters.Bright with { Size = height * 0.58f },
    });
}

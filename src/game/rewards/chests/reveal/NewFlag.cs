using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Says that the player has not had this manager before.</summary>
internal sealed class NewFlag : Element
{
    public NewFlag(float height) => Add(new Flag
    {
        Text = Localization.GetTranslation("PopupComponents/chest_new"),
        Tone = Tones.Green,
        Height = height,
        Style = Letters.Bright with { Size = height * 0.58f },
    });
}

using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>
/// A booster among others, and what it is worth. Its name shows only when the player has it; until then he sees its picture, and from which
/// rank on it is his.
/// </summary>
public sealed class BoosterButtonView : Pressable
{
    private const float Faded = 0.4f;

    private static readonly Dictionary<string, Tone> TileTones = new()
    {
        ["booster_trade"] = Tones.Rose,
        ["booster_welcome"] = Tones.Sky,
        ["booster_gold"] = Tones.Sand,
        ["booster_diamond"] = Tones.Sky,
        ["booster_ruby"] = Tones.Rose,
        ["booster_emerald"] = Tones.Leaf,
    };

    /// <param name="booster">What it shows.</param>
    /// <param name="isNext">Whether the player's next rank brings it: then he sees its colours and its worth already.</param>
    public void SetBooster(PrestigeBooster booster, bool isNext)
    {
        IsUsable = booster.IsRunning;
        var isNear = IsUsable || isNext;
        var tile = new Graphic
        {
            Size = new Vector2(174, 158),
            Look = Boxes.Tile(isNear ? TileTones.GetValueOrDefault(booster.IconName, Tones.Lilac) : Tones.Stone),
            Content =
            {
                new Image { Sprite = booster.Icon, Size = new Vector2(140), Alpha = isNear ? 1 : Faded },
                new Chip
                {
                    Anchor = Anchor.Bottom,
                    Offset = new Vector2(0, -8),
                    Height = 46,
                    Style = isNear ? Letters.Income with { Size = 36 } : Letters.Caption with { Size = 32 },
                    Text = isNear ? $"+{booster.PercentText}" : Localization.GetTranslation("prestige_level", booster.UnlockAtLevel),
                },
            },
        };

        if (!IsUsable)
        {
            tile.Add(new Image
            {
                Sprite = Icons.Lock, Size = new Vector2(64), Anchor = Anchor.TopRight, Offset = new Vector2(10, 10),
            });
        }

        Content.Add(new Column
        {
            Spacing = 10,
            Across = Placing.Middle,
            Content =
            {
                tile,
                new Label(IsUsable ? booster.LabelText : "???")
                {
                    Size = new Vector2(204, 72),
                    IsSentence = true,
                    Style = Letters.Name with { Size = 32, Colour = IsUsable ? Inks.Text : Inks.Faint },
                },
            },
        });
    }

    protected override BoxLook MakeBox(Tone tone, float height) => Boxes.Card;

    protected override void Refresh()
    {
        base.Refresh();

        if (!IsUsable)
        {
            Look = Boxes.LockedCard;
        }
    }
}

using System.Numerics;
using Engine.Canvas;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What is new at a rank: a photo of the place, or a poster with its picture, and its name below.</summary>
internal sealed class RankNews : Element
{
    private readonly Row pictures = new() { Offset = new Vector2(0, 28), Spacing = 40, Across = Placing.Middle };

    /// <summary>What can be won by it. They have no numbers, or the player would count them among what he begins with.</summary>
    public IReadOnlyList<RewardLook> Prizes
    {
        init
        {
            foreach (var prize in value)
            {
                pictures.Add(new Image { Sprite = prize.Picture, Size = new Vector2(150) });
            }
        }
    }

    public RankNews(PrestigeUnlocksModel unlocks, int rank, float height = 264)
    {
        Height = height;
        Add(unlocks.GetPhoto(rank) is { } photo
            ? new Photo { Sprite = photo, Anchor = Anchor.Fill, Inset = new Edges(6, 6, 6, 48) }
            : new Poster
            {
                Anchor = Anchor.Fill,
                Inset = new Edges(6, 6, 6, 48),
                TakesTaps = false,
                IsCentred = true,
                Content = { pictures },
            });
        pictures.Add(new Image { Sprite = unlocks.GetImage(rank), Size = new Vector2(height - 100) });
        Add(new Flag
        {
            Text = Localization.GetTranslation("shop_new"),
            Anchor = Anchor.TopLeft,
            Offset = new Vector2(20, 8),
        });
        Add(new Card
        {
            Anchor = Anchor.Bottom,
            Box = Boxes.Button(Tones.Yellow, 11, 34),
            Height = 104,
            Padding = new Edges(44, 6, 44, 17),
            Spacing = 14,
            Content =
            {
                new Image { Sprite = unlocks.GetImage(rank), Size = new Vector2(66) },
                new Label(unlocks.GetLocalization(rank)) { Style = Letters.Button },
            },
        });
    }
}

using System.Numerics;
using Engine.Canvas;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What is new at a rank: a photo of the place, or a poster with its picture, and its name below.</summary>
internal sealed class RankNews : Element
{
    private const float PictureSize = 190;

    private const float PrizeSize = 140;

    /// <summary>How far prizes are from the picture in the middle, the first one on the left.</summary>
    private const float PrizeAside = 235;

    private static readonly Vector2 PictureOffset = new(0, 28);

    /// <summary>
    /// What can be won by it; there is room for two. They have no numbers, or the player would count them among what he begins with.
    /// </summary>
    public IReadOnlyList<RewardLook> Prizes
    {
        init
        {
            foreach (var (prize, side) in value.Zip([-1, 1]))
            {
                Add(new Image
                {
                    Sprite = prize.Picture, Size = new Vector2(PrizeSize), Offset = new Vector2(side * PrizeAside, PictureOffset.Y),
                });
            }
        }
    }

    public RankNews(PrestigeUnlocksModel unlocks, int rank)
    {
        Height = 290;
        Add(unlocks.GetPhoto(rank) is { } photo
            ? new Photo { Sprite = photo, Anchor = Anchor.Fill, Inset = new Edges(6, 6, 6, 48) }
            : new Poster
            {
                Anchor = Anchor.Fill,
                Inset = new Edges(6, 6, 6, 48),
                TakesTaps = false,
                IsCentred = true,
                Content =
                {
                    new Image
                    {
                        Sprite = unlocks.GetImage(rank), Size = new Vector2(PictureSize), Offset = PictureOffset,
                    },
                },
            });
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

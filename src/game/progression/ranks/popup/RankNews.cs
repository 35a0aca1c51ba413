using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What is new at a rank: a photo of the place, or a poster with its picture, and its name below.</summary>
internal sealed class RankNews : Element
{
    private const float WholeHeight = 400;
    private const float PictureSize = 300;

    private static readonly Vector2 PicturePlace = new(0, 28);

    /// <summary>Smaller ones fill the poster to both sides of the thing: how far from it, how high and how large, seen from it.</summary>
    private static readonly (float X, float Height, float Size, float Lean)[] Company =
        [(345, 0.26f, 0.46f, 16), (262, 0.16f, 0.62f, 8), (322, -0.22f, 0.58f, -8), (182, -0.09f, 0.82f, -5)];

    /// <summary>Managers all look different. The first one stands in the middle.</summary>
    private static readonly Sprite[] Managers =
    [
        .. new[] { "kira", "nora", "felix", "irma", "leon", "esther", "dimitri", "clara", "goran" }
            .Select(static who => new Sprite("manager_avatar", who)),
    ];

    private readonly Row pictures = new() { Offset = PicturePlace, Spacing = 40, Across = Placing.Middle };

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

    public RankNews(PrestigeUnlocksModel unlocks, int rank)
    {
        Height = WholeHeight;
        var icon = unlocks.GetImage(rank)!;
        Sprite[] things = unlocks.GetUnlock(rank)?.LocKey == "rank_unlock_managers" ? Managers : [icon];
        Add(unlocks.GetPhoto(rank) is { } photo
            ? new Photo { Sprite = photo, Anchor = Anchor.Fill, Inset = new Edges(6, 6, 6, 48) }
            : new Poster
            {
                Anchor = Anchor.Fill,
                Inset = new Edges(6, 6, 6, 48),
                TakesTaps = false,
                IsCentred = true,
                Content = { CreateCompany(things), pictures },
            });
        pictures.Add(new Image { Sprite = things[0], Size = new Vector2(PictureSize) });
        Add(new Flag
        {
            Text = Localization.GetTranslation("shop_new"),
            Anchor = Anchor.TopLeft,
            Offset = new Vector2(20, 8),
        });

        if (unlocks.GetMine(rank) is { } mine)
        {
            Add(CreatePrice(mine));
        }

        Add(new Card
        {
            Anchor = Anchor.Bottom,
            Box = Boxes.Button(Tones.Yellow, 11, 34),
            Height = 104,
            Padding = new Edges(44, 6, 44, 17),
            Spacing = 14,
            Content =
            {
                new Image { Sprite = icon, Size = new Vector2(66) },
                new Label(unlocks.GetLocalization(rank)) { Style = Letters.Button },
            },
        });
    }

    /// <summary>The rank only lets him buy it: nobody shall take it for a gift, or think that coins are enough.</summary>
    private static Row CreatePrice(BuildingModel mine)
    {
        var price = new Row
        {
            Anchor = Anchor.TopRight,
            Offset = new Vector2(-26, -26),
            Height = 76,
            Padding = new Edges(26, 0),
            Spacing = 12,
            Box = Boxes.Plate with { Radius = BoxLook.Round },
            Content = { new Image { Sprite = Icons.Lock, Size = new Vector2(58) } },
        };

        foreach (var (picture, amount) in mine.ListAllNeeds())
        {
            price.Add(new Image { Sprite = picture, Size = new Vector2(58) });
            price.Add(new Label(amount) { Style = Letters.Caption with { Size = 46 } });
        }

        return price;
    }

    private static Element CreateCompany(Sprite[] things)
    {
        var company = new Element { Offset = PicturePlace };

        foreach (var (x, height, share, lean) in Company)
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                company.Add(new Image
                {
                    Sprite = things[(company.Children.Count + 1) % things.Length],
                    Size = new Vector2(PictureSize * share),
                    Offset = new Vector2(side * x, PictureSize * height),
                    Roll = side * lean,
                });
            }
        }

        return company;
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>
/// The sections of the shop below each other, on a wide screen in several columns. There they share the room that is left, so that also
/// a shop with few goods fills its wall.
/// </summary>
internal sealed class ShopWall() : ScrollView(new Shelves { Column = 1000, Spacing = new Vector2(50, 48) })
{
    /// <summary>How much higher tiles may become where the screen has room.</summary>
    private const float MostGrowth = 130;

    private static readonly Edges Margins = new(40, Awning.Height + 42, 40, 70);

    private readonly Element offer = SkinPackShopOfferView.Create();

    public List<ShopListElement> Sections { get; } = [];

    private Shelves Shelves => (Shelves)Content;

    /// <summary>How much of the screen's height nothing stands in.</summary>
    private float FreeHeight => ActualSize.Y - Shelves.ActualSize.Y;

    public void Show(IEnumerable<ShopListElement> sections)
    {
        Sections.AddRange(sections);
        Sections.ForEach(Shelves.Add);

        // It comes and goes, and moves nothing that the player has found before.
        Shelves.Add(offer);
        FillScreen();
    }

    /// <summary>Lets the tiles share the room that a wide screen leaves below them: two of them stand in a column.</summary>
    public void FillScreen()
    {
        offer.Height = SkinPackShopOfferView.Height;
        Sections.ForEach(static section => section.Growth = 0);
        Shelves.Padding = Margins;

        // A new player finds no packs yet, and a single row of tiles would leave his wall bare.
        var isStacked = WideScreen.HasSides && !Sections.Exists(static section => section.HasBanners) && Stack(true) > 0;

        if (!isStacked)
        {
            Stack(false);
        }

        if (WideScreen.HasSides && FreeHeight > 0)
        {
            var growth = MathF.Min(FreeHeight / (isStacked ? 3 : 2), MostGrowth);
            Sections.FindAll(static section => !section.HasBanners).ForEach(section => section.Growth = growth);
            LayOut();
            FillBelowBanners();
            LayOut();
            Shelves.Padding = Margins with { Top = Margins.Top + (FreeHeight / 2) };
        }
    }

    /// <summary>Puts the tiles of each section below each other, or in rows.</summary>
    /// <returns>What is free then.</returns>
    private float Stack(bool isStacked)
    {
        Sections.ForEach(section => section.IsStacked = isStacked);
        LayOut();
        return FreeHeight;
    }

    /// <summary>The column of the banners, below which the offer has its place, ends where the tiles beside it do.</summary>
    private void FillBelowBanners()
    {
        if (Sections.Find(static section => section.HasBanners) is { } banners)
        {
            var foot = offer.Active ? Area.Of(offer).Low.Y : banners.Foot;
            var growth = foot - Sections.Min(static section => section.Foot);
            var growthOfOffer = offer.Active ? growth / 2 : 0;
            offer.Height += growthOfOffer;
            banners.Growth = (growth - growthOfOffer) / banners.Count;
        }
    }
}

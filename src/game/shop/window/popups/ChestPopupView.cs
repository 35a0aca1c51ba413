using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Which chest the popup shows.</summary>
public sealed class ShopChestOptions : WindowOptions
{
    public required ChestTypes ChestType { get; init; }
}

/// <summary>Shows what the next chest of a kind holds, and opens it.</summary>
public sealed class ChestPopupView : ShopItemPopupView<ShopChestOptions>, IWindow
{
    private ChestItem item = null!;

    [Inject] public IGameShopModel Shop { get; set; } = null!;
    [Inject] public ChestRewardCollectionModel ChestsModel { get; set; } = null!;
    [Inject] public ChestOpenSignal ChestOpenSignal { get; set; } = null!;

    public static Element Create() => new ChestPopupView().Build();

    protected override void InitPopup()
    {
        item = Shop.Items.OfType<ChestItem>().First(chest => chest.ChestType == GivenOptions!.ChestType);
        Frame.Title = Translate(item.Name);
        ItemImage.Sprite = item.PopupItemImage;
        Frame.Content.Add(new Label(Translate("chest_next")) { Style = Letters.Name with { Colour = Inks.Faint } });
        InitContainer();
        Frame.Content.Add(new Label(item.MaxItemAmount > 0
            ? Translate("chest_refill", item.MaxHoursTimer)
            : Translate("chest_surprise"))
        {
            Style = Letters.Name with { Size = 36, Colour = Inks.Faint },
        });
        ButtonInit();
    }

    protected override void OnItemClick() => ChestOpenSignal.Dispatch(item);

    /// <summary>Three places: cards, coins and tokens.</summary>
    private void InitContainer()
    {
        var contents = ChestsModel.SelectRewards(item.ChestType);
        var cardsSum = contents.OfType<ManagerCardsReward>().Sum(cards => (int)cards.Quantity);
        var tokens = contents.OfType<CurrencyRewardTetrisBag>().LastOrDefault(part => part.Subtype == CurrencyType.Prestige);
        var (lowPrestigeCoins, highPrestigeCoins) = (tokens?.GetLowMultiplier() ?? 0, tokens?.GetHighMultiplier() ?? 0);
        var places = new Row { Spacing = 20, Padding = new Edges(0, 10, 0, 26), Across = Placing.Stretch };

        if (cardsSum > 0)
        {
            places.Add(new ChestContainerView(Icons.Cards, Tones.Sky, Localization.Times(cardsSum)));
        }

        places.Add(new ChestContainerView(item.GoldItemImage, Tones.Yellow, Translate("chest_drop_gold_coins")));
        places.Add(new ChestContainerView(Icons.Tokens, Tones.Teal, lowPrestigeCoins == highPrestigeCoins
            ? $"{lowPrestigeCoins}"
            : $"{lowPrestigeCoins}-{highPrestigeCoins}"));
        Frame.Content.Add(places);
    }

    private void ButtonInit()
    {
        if (item.Cost > 0)
        {
            ItemButton.Add(new GemPrice(item.Cost));
        }
        else
        {
            ItemButton.Style = Letters.Answer;
            ItemButton.Text = Translate("chest_open_free");
            ItemButton.IsUsable = item.IsActive;
        }
    }
}

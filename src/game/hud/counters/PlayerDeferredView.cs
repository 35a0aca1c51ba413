using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Shows what the player owns, as far as he has seen it: a counter moves when a reward has arrived there, not when it
/// was granted.
/// </summary>
public sealed class PlayerDeferredView : StartedView
{
    private readonly double[] balances = new double[Enum.GetValues<CurrencyType>().Length];

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public AddUiCurrencySignal AddUiCurrencySignal { get; set; } = null!;
    [Inject] public RewardItemModel RewardItemModel { get; set; } = null!;

    public CurrencyDisplayView? SoftCurrency { get; init; }

    public CurrencyDisplayView? HardCurrency { get; init; }

    public CurrencyDisplayView? PrestigeCurrency { get; init; }

    /// <summary>Moves a counter by an amount, or sets it.</summary>
    public void AddCurrencyToUi(CurrencyType currencyType, double amount, bool overwrite)
    {
        if (Enum.IsDefined(currencyType))
        {
            ref var balance = ref balances[(int)currencyType];

            // What he sees only after a new rank has begun has stayed behind with the old one.
            balance = overwrite ? amount : Math.Min(balance + amount, Currency.Of(currencyType).Owned(PlayerModel));
            DisplayOf(currencyType)?.UpdateCounter(Math.Max(0, balance - OnItsWay(currencyType)));
        }
    }

    protected override void InitHandler()
    {
        Follow(AddUiCurrencySignal, AddCurrencyToUi);
        Follow(RewardItemModel.CoinsOnTheirWay.Changed, () => AddCurrencyToUi(CurrencyType.Soft, 0, false));
        Follow(RewardItemModel.CoinsLacked, () => SoftCurrency?.ShowLack());
        Follow(Localization.ChangeEvent, WriteAgain);

        foreach (var currencyType in Enum.GetValues<CurrencyType>())
        {
            AddCurrencyToUi(currencyType, Currency.Of(currencyType).Owned(PlayerModel), true);
        }
    }

    /// <summary>Each language has its own way with numbers.</summary>
    private void WriteAgain(string language)
    {
        foreach (var currencyType in Enum.GetValues<CurrencyType>())
        {
            AddCurrencyToUi(currencyType, 0, false);
        }
    }

    private double OnItsWay(CurrencyType currencyType) =>
        currencyType == CurrencyType.Soft ? RewardItemModel.CoinsOnTheirWay.Sum : 0;

    private CurrencyDisplayView? DisplayOf(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.Soft => SoftCurrency,
        CurrencyType.Hard => HardCurrency,
        CurrencyType.Prestige => PrestigeCurrency,
    };
}

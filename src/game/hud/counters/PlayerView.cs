using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Hud;

/// <summary>Shows at once what the player model and his income say.</summary>
public sealed class PlayerView : View
{
    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel SoftCurrencyIncomeModel { get; set; } = null!;

    /// <summary>Its second line tells the income.</summary>
    public CurrencyDisplayView? SoftCurrency { get; init; }

    public CurrencyDisplayView? HardCurrency { get; init; }

    /// <summary>What a purchase adds to the income counts when it has landed, if something brings it.</summary>
    public IncomeFlight? IncomeFlight { get; init; }

    /// <summary>Whether it also moves the coins themselves; otherwise they wait for what flies to them.</summary>
    public bool RefreshSoftCurrencyMainCounter { get; init; }

    protected override void Start()
    {
        Follow(PlayerModel.Update, UpdatePlayer);
        Follow(SoftCurrencyIncomeModel.Update, UpdateIncome);
        Follow(Localization.ChangeEvent, UpdateIncome);
        Follow(IncomeFlight?.Landed, () => UpdateIncome(""));
        UpdatePlayer(Model.Restored);
    }

    private void UpdatePlayer(string change)
    {
        if (change is nameof(PlayerModel.Hard) or Model.Restored)
        {
            HardCurrency?.UpdateCounter(PlayerModel.Hard);
        }

        if (change is nameof(PlayerModel.Coins) or Model.Restored && RefreshSoftCurrencyMainCounter)
        {
            SoftCurrency?.UpdateCounter(PlayerModel.Coins);
        }
    }

    private void UpdateIncome(string change)
    {
        SoftCurrency?.UpdateExtraCounter(
            Math.Max(0, SoftCurrencyIncomeModel.IncomePerMinuteWithShortBoost - (IncomeFlight?.OnItsWay ?? 0)),
            "{0}/" + Localization.GetTranslation("PopupComponents/profit_per_min_text"));
        SoftCurrency?.ShowBonus(SoftCurrencyIncomeModel.ExtraPerMinute);
    }
}

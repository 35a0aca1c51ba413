using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Hud;

/// <summary>Shows at once what the player model and his income say.</summary>
public sealed class PlayerView : View
{
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel SoftCurrencyIncomeModel { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;

    /// <summary>Its second line tells all that comes in by itself.</summary>
    public CurrencyDisplayView? SoftCurrency { get; init; }

    /// <summary>
    /// For a screen to whose counters nothing flies. On the site gems wait for what brings them, and <see cref="PlayerDeferredView"/> moves them.
    /// </summary>
    public CurrencyDisplayView? HardCurrency { get; init; }

    /// <summary>What a purchase adds to the income counts when it has landed, if something brings it.</summary>
    public IncomeSum? IncomeSum { get; init; }

    /// <summary>Whether it also moves the coins themselves; on the site they wait as gems do.</summary>
    public bool RefreshSoftCurrencyMainCounter { get; init; }

    private double Income => SoftCurrencyIncomeModel.IncomePerMinuteWithShortBoost + SoftCurrencyIncomeModel.ExtraPerMinute;

    /// <summary>While the player hurries vehicles he sees that the income is higher for that alone.</summary>
    private string UnitOfIncome
    {
        get
        {
            var percent = Math.Round(100 * ((Income / SoftCurrencyIncomeModel.TotalPerMinute) - 1));
            var boost = percent > 0 ? $" (+{Localization.Percent(percent)})" : "";
            return "/" + Localization.GetTranslation("profit_per_min_text") + boost;
        }
    }

    protected override void Start()
    {
        Follow(Unveiling.ScreenCleared, isCleared =>
        {
            // On a fresh site the income climbs from nothing, as soon as that can be seen.
            if (isCleared)
            {
                IncomeSum?.Forget();
            }
            else
            {
                SoftCurrency?.CountExtraAnew();
            }

            UpdateIncome();
        });
        Follow(PlayerModel.Update, UpdatePlayer);
        Follow(SoftCurrencyIncomeModel.Update, _ => UpdateIncome());
        Follow(Localization.ChangeEvent, _ => UpdateIncome());
        Follow(IncomeSum?.Landed, UpdateIncome);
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

    private void UpdateIncome()
    {
        SoftCurrency?.UpdateExtraCounter(Math.Max(0, Income - (IncomeSum?.OnItsWay ?? 0)), "{0}" + UnitOfIncome);
    }
}

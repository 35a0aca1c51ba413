using Contexts.Injection;
using Contexts.Views;
using Engine.Motion;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Rewards;

/// <summary>Shows on a plate how much the player has of a currency, in windows where he spends it or gets more.</summary>
public sealed class BalanceView(CounterPlate plate, CurrencyType currency = CurrencyType.Hard) : View
{
    private const double CountDuration = 0.2;

    private double shown;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    private double Owned => Currency.Of(currency).Owned(PlayerModel);

    protected override void Start()
    {
        Show(Owned);
        Follow(PlayerModel.Update, Count);
    }

    private void Count(string change)
    {
        if (Owned != shown)
        {
            this.Animate("balance", () => shown, Show, Owned).Over(CountDuration);
        }
    }

    private void Show(double amount)
    {
        shown = amount;
        plate.Number.Text = StringHelper.ToIdleFormat(amount);
    }
}

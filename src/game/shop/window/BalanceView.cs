using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Shop;

/// <summary>
/// Shows on a plate how much the player has of a currency, in windows where he spends it or gets more. While a popup lies over the plate it waits: he
/// wants to see his coins climb.
/// </summary>
public sealed class BalanceView(CounterPlate plate, CurrencyType currency = CurrencyType.Hard) : View
{
    private const double CountDuration = 0.2;
    private const float Swell = 1.4f;

    private double shown;
    private Routine? counting;

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>The seconds that more of it needs to arrive.</summary>
    public double GainDelay { get; init; }

    private double Owned => Currency.Of(currency).Owned(PlayerModel);

    private bool IsCovered => WindowService.GetOpenWindow(WindowLayers.Popup) is { } popup && !popup.Element.IsAtOrAbove(SceneObject);

    protected override void Start()
    {
        Show(Owned);
        Follow(PlayerModel.Update, _ =>
        {
            if (counting is not { IsRunning: true })
            {
                counting = StartRoutine(CountOnceSeen());
            }
        });
    }

    private IEnumerator<Wait> CountOnceSeen()
    {
        // Whoever pays the player may open a popup for that.
        yield return Wait.NextFrame;
        yield return Wait.Until(() => WindowService.IsAtRest && !IsCovered);
        Count();
    }

    private void Count()
    {
        if (Owned == shown)
        {
            return;
        }

        var delay = Owned > shown ? GainDelay : 0;
        this.Animate("balance", () => shown, Show, Owned).After(delay).Over(CountDuration);

        if (Owned > shown && currency != CurrencyType.Soft)
        {
            this.Sequence().Wait(delay).Then(() => plate.Icon.Jump(Swell, CountDuration));
        }
    }

    private void Show(double amount)
    {
        shown = amount;
        plate.Number.Text = StringHelper.ToIdleFormat(amount);
    }
}

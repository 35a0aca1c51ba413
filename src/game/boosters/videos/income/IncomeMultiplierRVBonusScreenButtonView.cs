using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Tells how long the exchange pays more.</summary>
public sealed class IncomeMultiplierRVBonusScreenButtonView(DealButton<IncomeMultiplierView> button) : StartedView
{
    [Inject] public IncomeMultiplierRVBonusService Service { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Service.OnEnabled, Refresh);
        Follow(Service.OnLifetimeChanged, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        button.IsOffered = Service.IsEnabled;
        button.Factor = Service.Factor;
        button.Note = Service.Lifetime > 0 ? CountdownText.Minutes(Service.Lifetime) : "";
    }
}

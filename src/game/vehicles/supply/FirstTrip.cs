using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>Lets the player see what a vehicle that he has bought brings when it unloads for the first time.</summary>
/// <param name="point">Where it unloads.</param>
/// <param name="goods">A picture of what it brings.</param>
public sealed class FirstTrip(SupplyTriggerBase point, Sprite goods) : View
{
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;

    protected override void Wake() => Follow(point.OnSupplyFinished, Celebrate);

    private void Celebrate()
    {
        // Where there is no room it brings nothing yet.
        if (point is not { Vehicle: VehicleView { IsNew: true } vehicle, Amount: >= 1 })
        {
            return;
        }

        vehicle.IsNew = false;

        // Beside a window it would tell of something that nobody sees.
        if (!WindowService.IsSiteHidden && WindowService.SeenSite.Shows(vehicle.Position))
        {
            vehicle.Rejoice();
            HudService.GetElement("goods_gain", vehicle.Position)?.SetText(AbilityText.OfGoods(goods, point.Amount));
        }
    }
}

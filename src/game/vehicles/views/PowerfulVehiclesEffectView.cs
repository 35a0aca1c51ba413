using Contexts.Injection;
using Contexts.Views;

namespace Shaftwell.Vehicles;

/// <summary>Lets it be seen that the truck, on the same object, is better than usual.</summary>
public sealed class PowerfulVehiclesEffectView : View
{
    [Inject]
    public IPowerfulVehicles Service { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Service.OnBoosterActivated, Show);
        Show(Service.IsBoosterActivated);
    }

    private void Show(bool isPowerful) => SceneObject.Get<TruckBase>()!.IsPowerful = isPowerful;
}

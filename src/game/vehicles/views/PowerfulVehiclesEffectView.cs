namespace Shaftwell.Vehicles;

/// <summary>Lets it be seen that the truck, on the same object, is better than usual.</summary>
public sealed class PowerfulVehiclesEffectView : View
{
    private Turbo? turbo;

    [Inject] public IPowerfulVehicles Service { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Service.OnBoosterActivated, Show);
        Show(Service.IsBoosterActivated);
    }

    private void Show(bool isPowerful)
    {
        var truck = SceneObject.Get<TruckBase>()!;
        truck.IsPowerful = isPowerful;

        if (isPowerful && turbo == null)
        {
            truck.Carriage.Add(turbo = new Turbo());
        }

        turbo?.Active = isPowerful;
    }
}

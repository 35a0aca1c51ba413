namespace Shaftwell.Vehicles;

/// <summary>Lets it be seen that a truck is better than usual.</summary>
public sealed class PowerfulVehiclesEffectView(TruckBase truck) : View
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
        truck.IsPowerful = isPowerful;

        if (isPowerful && turbo == null)
        {
            truck.Carriage.Add(turbo = new Turbo(hasLights: true));
        }

        turbo?.Active = isPowerful;
    }
}

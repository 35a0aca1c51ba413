namespace Shaftwell.Vehicles;

/// <summary>Shows something while a supply point is busy, such as ore that slides into a hopper.</summary>
public sealed class SandUnloader : View
{
    public required SupplyTriggerBase TriggerBase { get; init; }

    public required SceneObject Sand { get; init; }

    protected override void Wake()
    {
        Sand.Active = false;
        TriggerBase.SupplyStartedAction.Add(OnShipArrival);
        TriggerBase.OnSupplyFinished.Add(SupplyFinishedHandler);
    }

    private void OnShipArrival() => Sand.Active = true;

    private void SupplyFinishedHandler() => Sand.Active = false;
}

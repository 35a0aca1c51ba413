using Shaftwell.Cameras;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>
/// Shows at once what the player has bought: each new vehicle hangs over a free place of its road until its turn has come.
/// </summary>
internal sealed class HangingVehicles : View
{
    private readonly List<VehicleView> hanging = [];

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;
    [Inject] public NewVehicleSignal NewVehicleSignal { get; set; } = null!;

    /// <summary>The vehicles, in the order in which they come.</summary>
    public IReadOnlyList<VehicleView> All => hanging;

    /// <param name="vehicle">The new one.</param>
    /// <param name="path">Its road.</param>
    /// <param name="distance">Its place there.</param>
    /// <param name="name">What is written below it at first.</param>
    public void Add(VehicleView vehicle, VehiclePath path, float distance, string name)
    {
        vehicle.HangOver(path, distance);
        hanging.Add(vehicle);
        Host.Current.Routines.Start(Greet(vehicle, name), owner: vehicle);
    }

    /// <summary>Hands out the first one, if there is any.</summary>
    public VehicleView? TakeFirst()
    {
        var first = hanging.FirstOrDefault();
        hanging.RemoveRange(0, Math.Min(1, hanging.Count));
        return first;
    }

    /// <summary>Takes back all but the first ones.</summary>
    public void Keep(int count)
    {
        while (hanging.Count > count)
        {
            hanging[^1].SelfDestroy();
            hanging.RemoveAt(hanging.Count - 1);
        }
    }

    /// <summary>A new vehicle doesn't wait for the player, but shows itself only when he sees the site.</summary>
    private IEnumerator<Wait> Greet(VehicleView vehicle, string name)
    {
        if (WindowService.IsSiteHidden)
        {
            yield return Wait.Until(() => !WindowService.IsSiteHidden);
        }

        var thing = vehicle.SceneObject.Get<IImproved>()!;
        var extent = Extent.Of(thing);
        NewVehicleSignal.Dispatch(thing, extent);
        vehicle.PopUp();
        yield return CameraPilot.Arrival;
        HudService.GetElement("new_vehicle", extent.FootAt(thing.PlaceIn(0)))?.SetText(name);
    }
}

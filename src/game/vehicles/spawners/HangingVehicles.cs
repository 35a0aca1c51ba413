using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>
/// Shows at once what the player has bought: the new vehicles hang over the beginning of their road, one behind the other,
/// until there is room for them.
/// </summary>
internal sealed class HangingVehicles : View
{
    private readonly List<IVehicleView> hanging = [];

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;
    [Inject] public NewVehicleSignal NewVehicleSignal { get; set; } = null!;

    /// <summary>The vehicles, in the order in which they come.</summary>
    public IReadOnlyList<IVehicleView> All => hanging;

    /// <param name="vehicle">The new one.</param>
    /// <param name="path">Its road.</param>
    /// <param name="name">What stands over it at first.</param>
    public void Add(IVehicleView vehicle, VehiclePath path, string name)
    {
        vehicle.HangOver(path, hanging.Count);
        hanging.Add(vehicle);
        Host.Current.Routines.Start(Greet(vehicle, name), owner: vehicle);
    }

    /// <summary>Hands out the first one, if there is any, and lets the others move up.</summary>
    public IVehicleView? TakeFirst(VehiclePath path)
    {
        if (hanging.Count == 0)
        {
            return null;
        }

        var first = hanging[0];
        hanging.RemoveAt(0);

        for (var i = 0; i < hanging.Count; i++)
        {
            hanging[i].HangOver(path, i);
        }

        return first;
    }

    /// <summary>The first one honks, and whoever stands in its way hurries.</summary>
    public void AskForRoom(IVehicleView inTheWay)
    {
        if (hanging.Count == 0)
        {
            return;
        }

        inTheWay.Pace.ShowZeal();

        if (!WindowService.IsSiteHidden)
        {
            hanging[0].Rejoice();
        }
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
    private IEnumerator<Wait> Greet(IVehicleView vehicle, string name)
    {
        if (WindowService.IsSiteHidden)
        {
            yield return Wait.Until(() => !WindowService.IsSiteHidden);
        }

        var thing = vehicle.SceneObject.Get<IImproved>()!;
        var extent = Extent.Of(thing);
        NewVehicleSignal.Dispatch(thing, extent);
        HudService.GetElement("news", extent.HeadAt(thing.PlaceIn(0)))?.SetText(name);
        vehicle.PopUp();
    }
}

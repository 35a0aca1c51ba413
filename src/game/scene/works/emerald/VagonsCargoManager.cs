namespace Shaftwell.Scene;

/// <summary>Lets as many wagons as were loaded come out full; those after them run empty.</summary>
internal sealed class VagonsCargoManager
{
    private readonly PieceStream train;
    private int requiredCargoQuantity;

    public VagonsCargoManager(PieceStream train)
    {
        this.train = train;
        train.OnReset.Add(CheckCargo);
    }

    /// <summary>Loads more wagons.</summary>
    public void EnableCargo(int count) => requiredCargoQuantity += count;

    /// <summary>Empties all wagons, and lets those that come out from now on run empty.</summary>
    public void Clear()
    {
        requiredCargoQuantity = 0;

        for (var wagon = 0; wagon < train.Count; wagon++)
        {
            SetCargoActive(wagon, false);
        }
    }

    private void CheckCargo(int wagon)
    {
        SetCargoActive(wagon, requiredCargoQuantity > 0);
        requiredCargoQuantity = Math.Max(0, requiredCargoQuantity - 1);
    }

    private void SetCargoActive(int wagon, bool value) => ((MineCart)train[wagon]).Ore.Active = value;
}

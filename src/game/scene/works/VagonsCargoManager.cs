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

    /// <summary>Lets all wagons that come out from now on run empty.</summary>
    public void Clear() => requiredCargoQuantity = 0;

    private void CheckCargo(int wagon)
    {
        ((MineCart)train[wagon]).Ore.Active = requiredCargoQuantity > 0;
        requiredCargoQuantity = Math.Max(0, requiredCargoQuantity - 1);
    }
}

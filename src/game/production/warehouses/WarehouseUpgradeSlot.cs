namespace Shaftwell.Production;

/// <summary>The place of one vehicle in a warehouse. It sells the vehicle first, then its size.</summary>
public sealed class WarehouseUpgradeSlot
{
    public WarehouseUpgradeSlot(
        int slotIndex,
        UpgradeGroups upgradeGroup,
        VehicleType vehicleType,
        UnitModel unitModelVehiclesCount,
        UnitModel unitModelCapacityAndLevel)
    {
        Index = slotIndex;
        UpgradeGroup = upgradeGroup;
        VehicleType = vehicleType;
        UnitModelVehiclesCount = unitModelVehiclesCount;
        UnitModelCapacityAndLevel = unitModelCapacityAndLevel;
        unitModelVehiclesCount.Update.Add(RaiseUpdate);
        unitModelCapacityAndLevel.Update.Add(RaiseUpdate);
    }

    /// <summary>The vehicle's number within its kind, from 0.</summary>
    public int Index { get; }

    public UpgradeGroups UpgradeGroup { get; }

    public VehicleType VehicleType { get; }

    /// <summary>The unit whose level is the number of bought vehicles; all slots of the kind share it.</summary>
    public UnitModel UnitModelVehiclesCount { get; }

    public UnitModel UnitModelCapacityAndLevel { get; }

    public Event<WarehouseUpgradeSlot> OnUpdate { get; } = new();

    /// <summary>Whether the vehicle exists.</summary>
    public bool IsAmountPurchased => Index < UnitModelVehiclesCount.Level;

    /// <summary>Whether the vehicle exists or is the next one to buy.</summary>
    public bool IsUnlocked => Index <= UnitModelVehiclesCount.Level;

    public bool IsReachedMaxLevel => UnitModelCapacityAndLevel.IsMax;

    public int SublevelCurrent => UnitModelCapacityAndLevel.Level;

    public int SublevelMax => UnitModelCapacityAndLevel.MaxLevel;

    /// <summary>What the slot sells now.</summary>
    public UnitModel ActiveUnit => IsAmountPurchased ? UnitModelCapacityAndLevel : UnitModelVehiclesCount;

    public string UpgradeSprite => ActiveUnit.ImageSrc;

    public bool CanBuy => IsUnlocked && ActiveUnit.CanBuy();

    private void RaiseUpdate(string change) => OnUpdate.Raise(this);
}

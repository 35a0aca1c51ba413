namespace Shaftwell.Vehicles;

public enum SupplyAction
{
    Load = 1,
    Unload = 2,
}

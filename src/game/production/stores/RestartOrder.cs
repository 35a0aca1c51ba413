namespace Shaftwell.Production;

/// <summary>Who begins again first, so that nobody brings goods of the old rank into the new one.</summary>
public enum RestartOrder
{
    Vehicles,
    Quarry,
    Excavator,
    Stores,
}

namespace Shaftwell.Services;

/// <summary>Where a video is offered. The reports carry these names.</summary>
public enum RVPlacement
{
    None,
    rewarded_vip,
    rewarded_offline,
    income,
    upgrade_sale,
    powerful_vehicles,
}

using System.Text.Json.Serialization;

namespace Shaftwell.Boosters;

/// <summary>The file "PowerfulVehiclesRvBonus.data".</summary>
/// <param name="CooldownCountdown">The seconds until the next offer.</param>
/// <param name="BonusAvailableCountdown">The seconds for which the offer still waits.</param>
public sealed record PowerfulVehiclesRvBonusSaveData(
    [property: JsonRequired] float CooldownCountdown,
    [property: JsonRequired] float BonusAvailableCountdown);

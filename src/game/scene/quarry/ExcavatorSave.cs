using System.Text.Json.Serialization;

namespace Shaftwell.Scene;

/// <summary>How the excavator stood when the player left.</summary>
/// <param name="Angle">Of its cabin, in degrees.</param>
/// <param name="Z">How far its arm had moved out.</param>
public sealed record ExcavatorSave(
    [property: JsonPropertyName("angle")] float Angle,
    [property: JsonPropertyName("z")] float Z);

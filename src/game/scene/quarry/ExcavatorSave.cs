using System.Text.Json.Serialization;

namespace Shaftwell.Scene;

/// <summary>How the excavator stood when the player left.</summary>
/// <param name="Angle">Of its cabin, in degrees.</param>
/// <param name="Z">How far its arm had moved out when it began to turn.</param>
/// <param name="Layer">The layer that it dug. On another one this place means nothing.</param>
public sealed record ExcavatorSave(
    [property: JsonPropertyName("angle")] float Angle,
    [property: JsonPropertyName("z")] float Z,
    [property: JsonPropertyName("layer")] int Layer = -1);

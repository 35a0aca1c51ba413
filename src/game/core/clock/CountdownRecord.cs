using System.Text.Json.Serialization;

namespace Shaftwell.Core;

/// <summary>What a file keeps of a <see cref="Countdown"/>.</summary>
/// <param name="Seconds">What was left.</param>
/// <param name="UtcTotalSeconds">When that was, in seconds since 1970; 0 if nobody knows.</param>
public sealed record CountdownRecord(
    [property: JsonRequired] float Seconds,
    [property: JsonRequired] long UtcTotalSeconds);

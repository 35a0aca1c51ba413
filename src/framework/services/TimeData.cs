using System.Text.Json.Serialization;

namespace Wicker.Services;

/// <summary>The clock as it is stored: the moments' names and their seconds since 1970, side by side.</summary>
public sealed class TimeData
{
    [JsonRequired]
    public double TotalOfflineTime { get; set; }

    public string[]? SavedTimeKeys { get; set; }

    public double[]? SavedTimeValues { get; set; }
}

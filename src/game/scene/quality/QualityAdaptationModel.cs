using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>When the picture becomes less fine, and when finer again.</summary>
public sealed class QualityAdaptationModel : Model
{
    /// <summary>Seconds between two decisions.</summary>
    public float TimeToAdapt { get; set; } = 10;

    /// <summary>Fewer frames a second than this are too few.</summary>
    public float LowerFpsThreshold { get; set; } = 30;

    /// <summary>With more frames a second than this there is room for a better picture.</summary>
    public float UpperFpsThreshold { get; set; } = 45;
}

using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>When the picture becomes plainer for a machine that cannot keep up, and richer again.</summary>
public sealed class QualityAdaptationModel : Model
{
    /// <summary>Seconds between two decisions.</summary>
    public float TimeToAdapt { get; set; } = 10;

    /// <summary>With fewer frames a second it becomes plainer.</summary>
    public float LowerFpsThreshold { get; set; } = 30;

    /// <summary>With more frames a second it becomes richer.</summary>
    public float UpperFpsThreshold { get; set; } = 45;
}

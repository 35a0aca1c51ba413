using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Engine.Time;

namespace Shaftwell.Scene;

/// <summary>Makes the picture less fine where the machine can't keep up, and finer again when it can.</summary>
public sealed class QualityAdaptation : View, IUpdate
{
    private const int AverageSamples = 200;

    [Inject]
    public QualityAdaptationModel Model { get; set; } = null!;

    [Inject]
    public AverageFPSTool AverageFpsTool { get; set; } = null!;

    public void Update()
    {
        if (Host.Current.Clock.UnscaledDelta is > 0 and var seconds)
        {
            AverageFpsTool.TakeSample(seconds);
        }
    }

    protected override void Wake()
    {
        AverageFpsTool.ResizeSamplesBuffer(AverageSamples);
        StartRoutine(Adapt());
    }

    private IEnumerator<Wait> Adapt()
    {
        var screen = Host.Current.Screen;

        while (true)
        {
            yield return Wait.Seconds(Model.TimeToAdapt);

            if (screen.HasQualities)
            {
                screen.Quality = Math.Clamp(screen.Quality + Choose(AverageFpsTool.AvgFps), 0, Screen.BestQuality);
            }

            AverageFpsTool.ResizeSamplesBuffer(AverageSamples);
        }
    }

    /// <summary>One step at a time: each has to show first what it brings.</summary>
    private int Choose(float fps) => fps < Model.LowerFpsThreshold ? -1 : fps > Model.UpperFpsThreshold ? 1 : 0;
}

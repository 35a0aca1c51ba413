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

    private int best = Screen.BestQuality;
    private bool hasRisen;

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
                Adapt(screen);
            }

            AverageFpsTool.ResizeSamplesBuffer(AverageSamples);
        }
    }

    /// <summary>One step at a time: each has to show first what it brings.</summary>
    private void Adapt(Screen screen)
    {
        var fps = AverageFpsTool.AvgFps;
        var rises = fps > Model.UpperFpsThreshold && screen.Quality < best;

        if (rises)
        {
            screen.Quality++;
        }
        else if (fps < Model.LowerFpsThreshold && screen.Quality > 0)
        {
            screen.Quality--;

            // What was too much as soon as it came would otherwise come and go for ever.
            best = hasRisen ? screen.Quality : best;
        }

        hasRisen = rises;
    }
}

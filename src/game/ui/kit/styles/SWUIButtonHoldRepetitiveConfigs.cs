namespace Shaftwell.Ui;

/// <summary>How a button goes on clicking while it is held, in seconds.</summary>
public sealed record SWUIButtonHoldRepetitiveConfigs
{
    /// <summary>The first click after the press.</summary>
    public double StartFromSecond { get; init; } = 1;

    /// <summary>From here on it gets no faster.</summary>
    public double SpeedUpDurationSec { get; init; } = 4;

    /// <summary>Between two clicks in the beginning.</summary>
    public double DelayMinSec { get; init; } = 0.07;

    /// <summary>Between two clicks at its fastest.</summary>
    public double DelayMaxSec { get; init; } = 0.01;

    /// <summary>Whether it clicks once more when it is let go. Without that, a player can stop where he wants.</summary>
    public bool ClicksWhenLetGo { get; init; } = true;

    /// <summary>How long the next click takes after this time.</summary>
    public double DelayAt(double held) => double.Lerp(
        DelayMinSec, DelayMaxSec, Math.Min(1, (held - StartFromSecond) / (SpeedUpDurationSec - StartFromSecond)));
}

namespace Shaftwell.Production;

/// <summary>The diamond mine, an open pit. Its ore is there when the bulldozer has brought it.</summary>
public sealed class DiamondMineStats() : GemMine(Line.Diamond)
{
    private double lastTimeRawResourceAdded;

    /// <summary>A heap has come: all the ore that was dug since the one before.</summary>
    /// <param name="isGiant">Whether it was a heap of double size, which brings as much again.</param>
    public void OnBulldozerUnloaded(bool isGiant)
    {
        var now = Host.Current.Clock.Time;
        AddRawResourceUpToCapacity((now - lastTimeRawResourceAdded) * (isGiant ? 2 : 1));
        lastTimeRawResourceAdded = now;
    }

    protected override void Gather(double seconds)
    {
    }
}

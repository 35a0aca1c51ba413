namespace Shaftwell.Scene;

/// <summary>The fire of a building. All chimneys below its object smoke only as long as it burns.</summary>
public sealed class Furnace : Component
{
    private double end;

    public bool IsBurning => Host.Current.Clock.Time < end;

    /// <summary>Puts in enough for some seconds from now on.</summary>
    public void Stoke(float seconds) => end = Math.Max(end, Host.Current.Clock.Time + seconds);
}

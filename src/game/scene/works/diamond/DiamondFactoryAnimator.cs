namespace Shaftwell.Scene;

/// <summary>Turns the rollers of the diamond refinery and drops rocks onto them while a batch runs.</summary>
public sealed class DiamondFactoryAnimator(RollerBed bed, Furnace furnace) : Component, IUpdate
{
    private const float DegreesPerSecond = 290;

    /// <summary>How long the chimneys smoke after the last roller stopped.</summary>
    private const float AfterGlow = 1;

    private float angle;

    public bool RollerAnimationIsOn { get; set; }

    /// <summary>Whether rocks come.</summary>
    public bool IsAnimationEnabled { get; set; }

    /// <summary>Seconds between two rocks.</summary>
    public float SpawnDelay { get; set; } = 1.1f;

    /// <summary>Stops everything and takes the rocks away.</summary>
    public void Restart()
    {
        RollerAnimationIsOn = false;
        IsAnimationEnabled = false;
        bed.Rocks.Clear();
    }

    public void Update()
    {
        bed.Rocks.Every = IsAnimationEnabled ? SpawnDelay : 0;

        if (!RollerAnimationIsOn)
        {
            return;
        }

        furnace.Stoke(AfterGlow);
        angle = (angle + (DegreesPerSecond * Host.Current.Clock.Delta)) % 360;
        Turn();
    }

    protected override void Wake() => Turn();

    /// <summary>Each roller is a little ahead of the one before.</summary>
    private void Turn()
    {
        for (var i = 0; i < bed.Rollers.Count; i++)
        {
            bed.Rollers[i].Pitch = angle + ((i + 1) * 360f / bed.Rollers.Count);
        }
    }
}

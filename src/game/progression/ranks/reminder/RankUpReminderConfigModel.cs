namespace Shaftwell.Progression;

/// <summary>When a finger points at a rank-up that waits: the document "rank_up_config".</summary>
public sealed class RankUpReminderConfigModel
{
    /// <summary>Seconds until the first time.</summary>
    public float IdleTime { get; set; } = 300;

    /// <summary>Seconds that the finger stays.</summary>
    public float AnimationTime { get; set; } = 2;

    /// <summary>Seconds until the next time.</summary>
    public float RepeatTime { get; set; } = 300;

    /// <summary>Players of a higher rank need no finger.</summary>
    public int RankCutOff { get; set; } = 5;
}

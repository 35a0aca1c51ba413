namespace Shaftwell.Returning;

/// <summary>What an absence brings: the document "offline_earnings_config".</summary>
public sealed class OfflineEarningsConfig
{
    /// <summary>Shorter absences bring nothing.</summary>
    public float TimeStartSeconds { get; set; } = 300;

    /// <summary>Longer absences bring no more than this one.</summary>
    public float TimeIncomeMaxSeconds { get; set; } = 7200;

    /// <summary>The part of the site's income that is paid for an absence. All of it would be more than a visit can spend.</summary>
    public float IncomeModifier { get; set; } = 1;
}

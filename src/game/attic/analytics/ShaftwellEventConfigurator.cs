namespace Shaftwell.Attic;

/// <summary>The events that follow from others: who watches many videos, and who does so soon.</summary>
public static class ShaftwellEventConfigurator
{
    private const string Video = "ad_rewarded_shown";
    private const double Hour = 3600;

    public static IReadOnlyList<Dependent> Dependents { get; } =
    [
        new("10th_rewarded", Video, 10),
        new("20th_rewarded", Video, 20),
        new("30th_rewarded", Video, 30),
        new("10th_rv_first_48h", Video, 10, 48 * Hour),
        new("15th_rv_first_72h", Video, 15, 72 * Hour),
    ];

    /// <param name="Id">What it is called.</param>
    /// <param name="Of">The event from which it follows.</param>
    /// <param name="Count">The how manieth.</param>
    /// <param name="Seconds">How long after the first start of the game it may come at the latest.</param>
    public sealed record Dependent(string Id, string Of, int Count, double Seconds = double.PositiveInfinity);
}

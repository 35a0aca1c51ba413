using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>How great a feast a purchase deserves, for a site that earns what it does.</summary>
public sealed class FeastScale
{
    /// <summary>From such parts of the income on, what a purchase adds to it is large or huge.</summary>
    private const double LargeShare = 0.08;

    private const double HugeShare = 0.25;

    /// <summary>What adds a smaller part to the income is not noticed.</summary>
    private const double NoticedShare = 0.0025;

    /// <summary>So long the player still knows what he earned before he began to buy.</summary>
    private const double SecondsToGetUsed = 30;

    private double income;
    private double usualIncome;
    private double startTime;
    private double changeTime = double.NegativeInfinity;

    private bool IsBuying => Host.Current.Clock.Time < changeTime + SecondsToGetUsed;

    /// <summary>
    /// For the coins that it brings in a minute. While the player goes on buying, all is measured by the income with which he began, or
    /// half of what it has become: so more coins never are a smaller feast than fewer a moment before.
    /// </summary>
    public Feast OfGain(double gain)
    {
        var known = IsBuying ? Math.Max(usualIncome, income / 2) : income;
        return gain < LargeShare * known ? Feast.Small : gain < HugeShare * known ? Feast.Large : Feast.Huge;
    }

    /// <summary>
    /// For all that the player has bought of something, as soon as the site earns it. The usual player has two to five triumphs in each rank.
    /// </summary>
    public Feast OfSum(double gain) => gain < income && AbilityText.IsGreatStep(income / (income - gain)) ? Feast.Triumph : OfGain(gain);

    /// <summary>Whether so many more coins in a minute make a difference to the player.</summary>
    public bool IsNoticed(double gain) => gain >= Math.Max(1, NoticedShare * income);

    /// <summary>Takes in what the site earns in a minute from now on.</summary>
    internal void Follow(double newIncome)
    {
        if (newIncome == income)
        {
            return;
        }

        // In the moment in which a site begins to earn all comes that it has, and none of that is bought.
        var now = Host.Current.Clock.Time;
        startTime = income == 0 ? now : startTime;
        usualIncome = Math.Min(newIncome, IsBuying ? usualIncome : income);
        changeTime = now == startTime ? changeTime : now;
        income = newIncome;
    }
}

using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Shows how much of a price the player has, how long he still waits for the rest, and when he can pay.</summary>
/// <param name="row">The row.</param>
internal sealed class RowSavings(UpgradeRow row) : View, IUpdate
{
    private bool isWaiting;

    /// <summary>When the row tells next how long the player waits: not in each frame, or nobody could read it.</summary>
    private double tellTime;

    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;

    private double Price => row.Offer?.UpgradeCost ?? 0;

    /// <summary>Only between frames the coins fit the price: in the middle of a purchase they are gone.</summary>
    public void Update()
    {
        var (now, wasWaiting) = (Host.Current.Clock.Time, isWaiting);
        isWaiting = Price > Player.Coins;
        RefreshAvailability();
        row.IsWorthIt = !isWaiting && row.Button.Shines && !Advice.IsTooLate;

        if (isWaiting != wasWaiting || now >= tellTime)
        {
            (row.Wait, tellTime) = (Savings.TellWait(Price), now + 0.5);
        }

        if (wasWaiting && !isWaiting && row.Offer != null)
        {
            row.Button.Answer();
        }
    }

    protected override void Wake()
    {
        row.OfferChanged.Add(RefreshAvailability);
        RefreshAvailability();
    }

    private void RefreshAvailability() => row.Button.Saved = Price > Player.Coins ? Player.Coins / Price : 1;
}

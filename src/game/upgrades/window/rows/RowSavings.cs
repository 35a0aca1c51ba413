using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Tells the player how long he still waits for a price, and when he can pay it.</summary>
/// <param name="row">The row.</param>
internal sealed class RowSavings(UpgradeRow row) : View, IUpdate
{
    private bool isWaiting;

    /// <summary>Nobody reads it in each frame.</summary>
    private double tellTime;

    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;

    /// <summary>Only between frames the coins fit the price: in the middle of a purchase they are gone.</summary>
    public void Update()
    {
        var price = row.Offer?.UpgradeCost ?? 0;
        var (now, wasWaiting) = (Host.Current.Clock.Time, isWaiting);
        isWaiting = price > Player.Coins;

        if (isWaiting != wasWaiting || now >= tellTime)
        {
            (row.Wait, tellTime) = (Savings.TellWait(price), now + 0.5);
        }

        if (wasWaiting && !isWaiting && row.Offer != null)
        {
            row.Button.Answer();
        }
    }
}

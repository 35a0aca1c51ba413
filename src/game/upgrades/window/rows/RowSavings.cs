using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Tells the player how long he still waits for a price, and when he can pay it.</summary>
/// <param name="row">The row.</param>
internal sealed class RowSavings(UpgradeRow row) : View, IUpdate
{
    private bool isWaiting;

    /// <summary>The seconds go by, and nothing has to be written in between.</summary>
    private double tellTime;

    [Inject] public Deliveries Deliveries { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;

    /// <summary>Only between frames the coins fit the price: in the middle of a purchase they are gone.</summary>
    public void Update()
    {
        var lack = (row.Offer?.UpgradeCost ?? 0) - Player.Coins;
        var (now, wasWaiting) = (Host.Current.Clock.Time, isWaiting);
        isWaiting = lack > 0;

        if (isWaiting && (!wasWaiting || now >= tellTime))
        {
            var wait = Deliveries.TellWait(lack);
            (row.Wait, tellTime) = (wait.Length > 0 ? $"{Icons.InText(Icons.Clock)} {wait}" : "", now + 0.5);
        }
        else if (wasWaiting && !isWaiting)
        {
            row.Wait = "";

            if (row.Offer != null)
            {
                row.Button.Answer();
            }
        }
    }
}

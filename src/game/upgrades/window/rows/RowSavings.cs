using Contexts.Injection;
using Contexts.Views;
using Engine.Scene;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the player see his coins come while he has too few for a price, and tells him when he can pay it.
/// </summary>
/// <param name="row">The row.</param>
internal sealed class RowSavings(UpgradeRow row) : View, IUpdate
{
    private bool isWaiting;

    [Inject]
    public Deliveries Deliveries { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    /// <summary>Only between frames the coins fit the price: in the middle of a purchase they are gone.</summary>
    public void Update()
    {
        var (price, wasWaiting) = (row.Offer?.UpgradeCost ?? 0, isWaiting);
        var lack = price - Player.Coins;
        isWaiting = lack > 0;

        if (isWaiting)
        {
            row.Button.Coming = Deliveries.ComingOf(lack) / price;
        }
        else if (wasWaiting && price > 0)
        {
            row.Button.Answer();
        }
    }
}

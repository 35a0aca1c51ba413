namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the strip between two tiers say what the next one needs, and sell it: many see that before the button in the head of the window.
/// </summary>
internal sealed class NextTierStrip(UpgradeList list, TierHead head, NextTierView nextTier) : View
{
    private UiTierHeaderSlot Strip => (UiTierHeaderSlot)SceneObject;

    /// <summary>Shows whoever taps something of the next tier what that waits for: a rank, and all upgrades of this one.</summary>
    public void Explain()
    {
        Strip.Refuse();
        list.ShowWhole(Strip);
        head.PointOut();
    }

    protected override void Wake()
    {
        Strip.Add(new Button(Tap));
        Follow(nextTier.Changed, () => (Strip.Condition, Strip.IsForSale) = (nextTier.Condition, head.SellsNextTier));
    }

    private void Tap()
    {
        if (head.SellsNextTier)
        {
            nextTier.Buy();
        }
        else
        {
            Explain();
        }
    }
}

namespace Shaftwell.Ui;

/// <summary>Makes the small signs that float over places of the site.</summary>
public interface IHUDService
{
    /// <summary>A new sign over a place of the world; nothing for an id that nobody knows.</summary>
    HUDElementViewBase? GetElement(string elementId, Vector3 position);

    /// <summary>Lets a sum rise where it is paid.</summary>
    /// <param name="place">There.</param>
    /// <param name="coins">How much it is.</param>
    /// <param name="text">What is written, such as that amount.</param>
    void ShowIncome(Vector3 place, double coins, string text)
    {
        var sign = GetElement("income_reward", place);
        (sign as HUDIncomeRewardView)?.Coins = coins;
        sign?.SetText(text);
    }
}

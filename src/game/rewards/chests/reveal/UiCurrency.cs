using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Rewards;

/// <summary>How much of something came out of the chest. Money is counted before the player's eyes.</summary>
internal sealed class UiCurrency : Row
{
    private readonly Label newCoinsCount = new() { Style = Letters.Hero };

    public UiCurrency(RewardUnitBase reward, Sprite icon)
    {
        Spacing = 20;
        Add(new Image { Sprite = icon, Size = new Vector2(100) });
        Add(newCoinsCount);
        Show(reward is CurrencyReward ? 0 : reward.Quantity);

        if (reward is CurrencyReward)
        {
            this.Animate("count", () => 0, Show, reward.Quantity)
                .After(ChestStage.CountDelay).Over(1).With(Ease.Linear);
        }
    }

    private void Show(double amount) => newCoinsCount.Text = StringHelper.ToIdleFormat(amount);
}

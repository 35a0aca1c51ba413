using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Brings what a mission pays from its button to its counter, while the player goes on playing.</summary>
/// <param name="prize">Coins, a few gems or a fast-forward.</param>
/// <param name="order">Of the layer in which it flies.</param>
internal sealed class MissionPrize(RewardUnitBase prize, int order) : CoinsToCounter(Most, order)
{
    private const int Most = 12;

    /// <summary>Beside the bar, which shows the next mission and its reward at once.</summary>
    private const float WayOutOfBar = 125;

    /// <summary>The player has worked for it longer than for what a lorry brings.</summary>
    private const float GainSize = 130;

    /// <summary>Of what flies alone: nobody would notice it otherwise.</summary>
    private static readonly Vector2 LoneSize = new(150);

    /// <summary>In which the player reads how much it is.</summary>
    private const float SecondsToRead = 0.45f;

    private readonly RewardLook look = RewardLook.Of(prize);
    private readonly StarBurst stars = new(18, speed: 2300, weight: 1100) { PictureSize = 120 };

    /// <summary>Whether the number of another one would cover its own.</summary>
    public bool IsNew => IsPlaying && Elapsed < SecondsToRead;

    protected override SceneObject? Counter => RewardItemModel.RewardsPosition.GetValueOrDefault(look.Counter);

    protected override Sprite Picture => look.Icon;

    private protected override void Launch(FlyingCoin coin, int index, int number)
    {
        base.Launch(coin, index, number);

        if (prize.Quantity <= 1)
        {
            coin.Size = LoneSize;
        }
    }

    /// <param name="button">What the player has tapped.</param>
    /// <param name="landed">Called when the first piece lands; now the counter counts.</param>
    /// <param name="ended">Called when all is over.</param>
    public void Play(SceneObject button, Action landed, Action ended)
    {
        ShowFrom(button.WorldPosition, (int)Math.Min(prize.Quantity, Most));
        Celebrate(stars);
        ShowGain(prize.Quantity, button.WorldPosition.Y < 0 ? WayOutOfBar : -WayOutOfBar, GainSize);
        SceneObject.Sequence().Wait(FirstLanding).Then(Arrive).Wait(Duration - FirstLanding).Then(ended);

        void Arrive()
        {
            if (AreFlying && prize.Kind is CurrencyType.Soft)
            {
                Load(prize.Quantity);
            }

            landed();
        }
    }
}

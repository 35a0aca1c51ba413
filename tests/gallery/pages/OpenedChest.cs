using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Gallery;

/// <summary>The chest of a rank-up with a finger that taps every two seconds: look at it at different times.</summary>
internal static class OpenedChest
{
    private const double FirstTap = 2.6;
    private const double Rhythm = 2;

    public static ChestTypeOptionWindow Contents => new()
    {
        RewardData = new AnimatedChestReward(
            ChestTypes.Prestige,
            [
                Coins(5.9e6, CurrencyType.Soft),
                Cards(5, "esther", Rarity.Legendary, 2, isNew: true),
                Cards(20, "vera", Rarity.Rare, 15),
                Coins(20, CurrencyType.Hard),
                Coins(165, CurrencyType.Prestige),
                Cards(1, "ada", Rarity.Common, 20),
                Cards(6, "felix", Rarity.Common, 14),
                Cards(18, "rosa", Rarity.Epic, 7),
            ]),
    };

    public static SceneObject Open()
    {
        var window = OpenedWindow.Open(WindowExamples.For(typeof(ChestRewardCollectionWindowView)), rank: 13);
        window.Add(new Tapper());
        return window;
    }

    private static CurrencyReward Coins(double amount, CurrencyType currency) =>
        new(amount, currency) { RefreshTypeUi = RefreshType.Deferred };

    private static ManagerCardsReward Cards(int id, string portrait, Rarity rarity, int cards, bool isNew = false) =>
        new(cards, rarity)
        {
            IsManagerNew = isNew,
            Manager = new PersonModel
            {
                Id = id,
                Name = $"managername_{id}",
                SpriteKey = portrait,
                Rarity = rarity,
                Level = isNew ? 1 : 3,
                CardsCurrent = isNew ? cards : cards + 4,
                CardsPerLevel = isNew ? [1, 2, 5] : [1, 2, 5, 30, 40],
            },
        };

    private sealed class Tapper : Component
    {
        protected override void Start() => this.Sequence().Wait(FirstTap).Then(Tap);

        private void Tap()
        {
            var button = Engine.Host.Current.Scene.All<Button>().FirstOrDefault(button => button.SceneObject.Name == "next_reward_button");
            button?.Click();
            this.Sequence().Wait(Rhythm).Then(Tap);
        }
    }
}

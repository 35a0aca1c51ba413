using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace GameTests.Rewards;

public sealed class WalletTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly RewardService wallet;
    private readonly IMiningPlayerModel player;

    /// <summary>What the counters on the screen were told.</summary>
    private readonly List<string> counters = [];

    private readonly List<string> effects = [];

    public WalletTests()
    {
        run.Play(6);
        wallet = run.Get<RewardService>();
        player = run.Player;
        run.Get<AddUiCurrencySignal>().Add((currency, amount, isTotal) =>
            counters.Add($"{currency} {(isTotal ? "is " : "")}{amount}"));
        run.Get<ShowSFXSignal>().Add((key, _) => effects.Add(key));
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void PaymentsAreTakenWholeOrNotAtAll()
    {
        var windows = new List<QueueOptions>();
        run.Get<OpenWindowSignal>().Add(request => windows.Add(request.QueueOptions));
        player.PrestigeCurrency = 5;

        Assert.False(wallet.TryWithdrawCoins(5001));
        Assert.True(wallet.TryWithdrawCoins(5000));
        Assert.Empty(windows);
        Assert.False(wallet.TryWithdrawHC(16, RewardCategory.shop, null));
        Assert.True(wallet.TryWithdrawHC(15, RewardCategory.shop, null));
        Assert.False(wallet.TryWithdrawPrestigeCurrency(6));
        Assert.True(wallet.TryWithdrawPrestigeCurrency(5));

        Assert.Equal([QueueOptions.Force, QueueOptions.Force], windows);
        Assert.Equal((0, 0, 0), (player.Coins, player.Hard, player.PrestigeCurrency));
        Assert.Equal(["Soft -5000", "Hard -15", "Prestige -5"], counters);
        wallet.SetCoins(5000, refreshUi: true);
        Assert.Equal("Soft is 5000", counters[^1]);
    }

    [Theory]
    [InlineData(1, RewardCategory.Mission, 0)]
    [InlineData(2, RewardCategory.Mission, 3)]
    [InlineData(1, RewardCategory.IAP, 3)]
    public void NewPlayersGetOnlyTheGemsThatTheyPaidFor(int rank, RewardCategory category, double gems)
    {
        player.Level = rank;
        var reward = new CurrencyReward(3, CurrencyType.Hard, new AnalyticInfo(category, 1))
        {
            AnimationId = RewardAnimationId.Single,
            RefreshTypeUi = RefreshType.Deferred,
        };
        wallet.AddReward(reward, resolve: true, showSfx: true);

        // Whoever presents it later reads from the reward whether a counter may move.
        Assert.Equal(15 + gems, player.Hard);
        Assert.Equal(gems > 0 ? RefreshType.Deferred : RefreshType.None, reward.RefreshTypeUi);
        Assert.Equal(gems > 0 ? ["reward_item"] : [], effects);
        Assert.Empty(counters);
    }

    [Fact]
    public void CoinsOfSeveralPartsArePaidAsOne()
    {
        player.Level = 2;
        var income = run.Get<SoftCurrencyIncomeModel>().IncomePerMinute;
        var minutes = new CurrencyRewardTetrisBag(CurrencyType.Soft, 2, 2, null);
        wallet.AddReward(
            new ComboReward(
            [
                new CurrencyReward(100, CurrencyType.Soft),
                new ComboReward([new CurrencyReward(2, CurrencyType.Hard), minutes]),
                new CurrencyRewardTetrisBag(CurrencyType.Prestige, 2.5f, 2.5f, null),
            ]),
            resolve: true,
            showSfx: false);

        Assert.Equal([$"Soft {100 + 2 * income}", "Hard 2", "Prestige 2"], counters);
        Assert.Equal((5100 + 2 * income, 17, 2), (player.Coins, player.Hard, player.PrestigeCurrency));
    }

    [Fact]
    public void RewardsAreReadFromTheWordsOfTheDocuments()
    {
        Assert.True(wallet.TryGenerateReward("currency", "hard", 3, out var gems));
        Assert.Equal((3, CurrencyType.Hard), (gems.Quantity, Assert.IsType<CurrencyReward>(gems).Subtype));
        Assert.True(wallet.TryGenerateReward("card", "rare", 4, out var cards));
        Assert.Equal(Rarity.Rare, Assert.IsType<ManagerCardsReward>(cards).Subtype);
        Assert.True(wallet.TryGenerateReward("fast_forward", "2", 1, out _));
        Assert.Empty(run.Errors);

        Assert.False(wallet.TryGenerateReward("currency", "silver", 3, out _));
        Assert.False(wallet.TryGenerateReward("hat", "", 3, out _));
        Assert.Equal(2, run.Errors.Count());
    }
}

using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>The player's rank and money. All money goes through his wallet, and never below nothing.</summary>
[CheatClass("Player Profile"), CheatSortingOrder(0)]
public sealed class PlayerCheats
{
    private const double MaxCoins = int.MaxValue;

    /// <summary>Of gems and of tokens.</summary>
    private const double MaxHard = (1 << 29) - 1;

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public PrestigeService PrestigeService { get; set; } = null!;

    [Prestige, CheatMethod("prestige_set", "Set Prestige", Operation)]
    public void SetPrestige(int prestige)
    {
        // A player below the first rank could not be loaded any more.
        PlayerModel.Level = Math.Clamp(prestige, 1, PrestigeService.LastRank);
        PrestigeService.RecreateMissionsForLevel();
    }

    [Prestige, CheatMethod("xp_add", "Add XP", Operation)]
    public void AddExperience(int amount) =>
        PlayerModel.Experience = Math.Max(PlayerModel.ExpLow, PlayerModel.Experience + amount);

    [Prestige, CheatMethod("prestige_complete_missions", "Complete All Prestige Missions", Operation)]
    public void CompleteMissions()
    {
        foreach (var mission in PrestigeService.GetMissionsList())
        {
            mission.Validate(mission.Target, append: false);
        }
    }

    [Currency, CheatMethod("coins_add", "Add Coins", Operation)]
    public void AddCoins(double amount) => RewardService.AddCoins(Math.Max(amount, -PlayerModel.Coins));

    [Currency, CheatMethod("coins_remove", "Remove Coins", Operation)]
    public void RemoveCoins(double amount) =>
        RewardService.TryWithdrawCoins(Math.Clamp(amount, 0, PlayerModel.Coins));

    [Currency, CheatMethod("coins_set_max", "Set Coins to max", Operation)]
    public void FillCoins() => AddCoins(MaxCoins - PlayerModel.Coins);

    [Currency, CheatMethod("coins_reset", "Reset Coins to 0", Operation)]
    public void ResetCoins() => RemoveCoins(PlayerModel.Coins);

    [Currency, CheatMethod("hc_add", "Add HC", Operation)]
    public void AddGems(double amount) =>
        RewardService.AddHC(Math.Max(amount, -PlayerModel.Hard), null, null, refreshUi: true);

    [Currency, CheatMethod("hc_remove", "Remove HC", Operation)]
    public void RemoveGems(double amount) =>
        RewardService.TryWithdrawHC(Math.Clamp(amount, 0, PlayerModel.Hard), null, null);

    [Currency, CheatMethod("hc_set_max", "Set HC to max", Operation)]
    public void FillGems() => AddGems(MaxHard - PlayerModel.Hard);

    [Currency, CheatMethod("hc_reset", "Reset HC to 0", Operation)]
    public void ResetGems() => RemoveGems(PlayerModel.Hard);

    [Currency, CheatMethod("pc_add", "Add PC", Operation)]
    public void AddTokens(double amount) =>
        RewardService.AddPrestigeCurrency(Math.Max(amount, -PlayerModel.PrestigeCurrency));

    [Currency, CheatMethod("pc_remove", "Remove PC", Operation)]
    public void RemoveTokens(double amount) =>
        RewardService.TryWithdrawPrestigeCurrency(Math.Clamp(amount, 0, PlayerModel.PrestigeCurrency));

    [Currency, CheatMethod("pc_set_max", "Set PC to max", Operation)]
    public void FillTokens() => AddTokens(MaxHard - PlayerModel.PrestigeCurrency);

    [Currency, CheatMethod("pc_reset", "Reset PC to 0", Operation)]
    public void ResetTokens() => RemoveTokens(PlayerModel.PrestigeCurrency);

    private sealed class Prestige() : CheatGroup("prestige", "Prestige");

    private sealed class Currency() : CheatGroup("Currency", "Currency");
}

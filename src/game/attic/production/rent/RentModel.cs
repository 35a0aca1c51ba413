using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Attic;

/// <summary>An income that comes by itself, the higher the rank the more: tried once, and never in the game.</summary>
public sealed class RentModel(IMiningPlayerModel miningPlayerModel, IRewardService rewardService) : Model
{
    public RentConfig CurrentConfig { get; private set; } = new();

    /// <summary>What was paid last.</summary>
    public int CurrentEarnings { get; private set; }

    public void SetConfig(RentConfig config) => CurrentConfig = config;

    /// <summary>Pays once, if anybody has said how much.</summary>
    public void AddCurrency()
    {
        var earnings = CurrentConfig.RentEarnings;

        if (earnings.Length == 0)
        {
            return;
        }

        CurrentEarnings = earnings[Math.Min(miningPlayerModel.Level, earnings.Length - 1)];
        rewardService.AddCoins(CurrentEarnings);
        Update.Raise("");
    }
}

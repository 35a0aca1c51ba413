using Shaftwell.Production;
using Wicker.Commands;
using Wicker.Models;

namespace Shaftwell.Rewards;

// What start-up names of chests, inventory, bonuses and boosters before they are built. A class moves to a file of its
// own with its work.

public sealed class DailyBonusModel : Model
{
    public bool IsRewardCollected => false;
}

public sealed class WelcomeBonusService;

public sealed class WelcomeBonusModel : Model, IBoostable
{
    private readonly BoostModifierProvider rewardBoostProvider = new();

    public BoostModifierProvider? GetBoost(BoosterTargets target) =>
        target == BoosterTargets.Value ? rewardBoostProvider : null;
}

public sealed class LoadDailyBonusConfigCommand : IdleCommand;

public sealed class DailyBonusCommand : IdleCommand;

public sealed class WelcomeBonusCommand : IdleCommand;

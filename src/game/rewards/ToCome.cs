using Contexts.Views;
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

public sealed class IncomeMultiplierRVBonusService;

public sealed class PowerfulVehiclesRvBonusService
{
    /// <summary>While true, the bonus does not run out.</summary>
    public bool PauseTimers { get; set; } = true;
}

public sealed class UpgradesSaleRvBonusService;

public sealed class LoadDailyBonusConfigCommand : IdleCommand;

public sealed class InitIncomeMultiplierRVBonusCommand : IdleCommand;

public sealed class InitPowerfulVehiclesRvBonusCommand : IdleCommand;

public sealed class InitUpgradesSaleRvBonusCommand : IdleCommand;

public sealed class DailyBonusCommand : IdleCommand;

public sealed class WelcomeBonusCommand : IdleCommand;

public sealed class IncomeMultiplierView : View;

public sealed class IncomeMultiplierMediator : Mediator<IncomeMultiplierView>;

public sealed class PowerfulVehiclesView : View;

public sealed class PowerfulVehiclesMediator : Mediator<PowerfulVehiclesView>;

public sealed class UpgradesSaleView : View;

public sealed class UpgradesSaleMediator : Mediator<UpgradesSaleView>;

public sealed class UpgradeDiscountView : View;

public sealed class UpgradeDiscountMediator : Mediator<UpgradeDiscountView>;

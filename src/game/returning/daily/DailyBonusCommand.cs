using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>Offers today's present when the game starts.</summary>
public sealed class DailyBonusCommand(
    DailyBonusModel dailyBonus, ITutorialService tutorialService, OpenWindowSignal openWindowSignal)
    : Command
{
    private const double Delay = 2;

    public override void Execute()
    {
        if (!tutorialService.IsRunning && dailyBonus is { NeedShowPopupOnStart: true, RewardsList.Count: > 0 })
        {
            openWindowSignal.Dispatch<DailyBonusWindowView>(
                QueueOptions.Queued,
                new DailyBonusWindowOptions
                {
                    Delay = Delay, AllowScroll = false, IsWanted = () => !dailyBonus.IsRewardCollected,
                });
        }
    }
}

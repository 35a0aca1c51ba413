using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>Offers today's present when the game starts.</summary>
public sealed class DailyBonusCommand : Command
{
    private const double Delay = 2;

    [Inject]
    public DailyBonusModel DailyBonus { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public override void Execute()
    {
        if (!TutorialService.IsRunning && DailyBonus is { NeedShowPopupOnStart: true, RewardsList.Count: > 0 })
        {
            OpenWindowSignal.Dispatch<DailyBonusWindowView>(
                QueueOptions.Queued,
                new DailyBonusWindowOptions { Delay = Delay, AllowScroll = false });
        }
    }
}

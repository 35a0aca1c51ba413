using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>
/// Lets boosters get older only while the player has something of them: neither before the game has started nor on the
/// way to a new rank, which ends when he has closed his chest or has turned back.
/// </summary>
public sealed class MiningBoosterServiceTimersControlService
{
    [Inject]
    public InitSignal InitSignal { get; set; } = null!;

    [Inject]
    public IBoostersService BoostersService { get; set; } = null!;

    [Inject]
    public SwitchPrestigeBtnPressedSignal SwitchPrestigeBtnSignal { get; set; } = null!;

    [Inject]
    public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;

    [Inject]
    public IRewarding Rewarding { get; set; } = null!;

    public void Initialize() => InitSignal.AddOnce(Begin);

    private void Begin()
    {
        BoostersService.PauseTimers = false;
        SwitchPrestigeBtnSignal.Add(() => BoostersService.PauseTimers = true);
        PrestigeSwitchedSignal.Add(ResumeUnlessRewarding);
        Rewarding.OnIsRewardingNow.Add(_ => ResumeUnlessRewarding());
    }

    private void ResumeUnlessRewarding()
    {
        if (!Rewarding.IsRewardingNow)
        {
            BoostersService.PauseTimers = false;
        }
    }
}

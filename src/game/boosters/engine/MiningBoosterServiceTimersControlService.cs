using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>
/// Lets boosters get older only while the player has something of them: neither before the game has started nor on the
/// way to a new rank, which ends when he has closed his chest or has turned back.
/// </summary>
public sealed class MiningBoosterServiceTimersControlService(
    InitSignal initSignal,
    IBoostersService boostersService,
    SwitchPrestigeBtnPressedSignal switchPrestigeBtnSignal,
    PrestigeSwitchedSignal prestigeSwitchedSignal,
    IRewarding rewarding)
{
    public void Initialize() => initSignal.AddOnce(Begin);

    private void Begin()
    {
        boostersService.PauseTimers = false;
        switchPrestigeBtnSignal.Add(() => boostersService.PauseTimers = true);
        prestigeSwitchedSignal.Add(ResumeUnlessRewarding);
        rewarding.OnIsRewardingNow.Add(_ => ResumeUnlessRewarding());
    }

    private void ResumeUnlessRewarding()
    {
        if (!rewarding.IsRewardingNow)
        {
            boostersService.PauseTimers = false;
        }
    }
}

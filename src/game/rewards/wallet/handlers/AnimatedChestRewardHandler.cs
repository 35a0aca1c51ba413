using Shaftwell.Core;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>Grants what is in a chest, and then lets the player find out.</summary>
public sealed class AnimatedChestRewardHandler : RewardHandler<AnimatedChestReward>
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public ITriggerService TriggerService { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    protected override void Grant(AnimatedChestReward chest, bool showSfx)
    {
        foreach (var part in chest.Subtype)
        {
            RewardService.AddReward(part, resolve: false, showSfx: true);
        }

        TriggerService.Track(TriggerType.Trigger, nameof(MissionTriggerKey.OpenChest));

        // A paid pack may arrive while he empties another chest. He shall see all of both.
        OpenWindowSignal.Dispatch<ChestRewardCollectionWindowView>(
            WindowService.IsWindowOpened(typeof(ChestRewardCollectionWindowView)) ? QueueOptions.Queued : QueueOptions.Force,
            new ChestTypeOptionWindow { RewardData = chest, Next = FindWayBack(chest), IsOwed = true },
            new BaseOptions { AnimationOptions = AnimationOptions.Instant, IsBlacklistEnabled = true, AllowToDuplicate = true });
    }

    /// <summary>
    /// Whoever opens a chest in the shop may want another one. A new rank begins on the site, and a tutorial leads the
    /// player itself.
    /// </summary>
    private OpenWindowRequest? FindWayBack(AnimatedChestReward chest)
    {
        if (chest.ChestType == ChestTypes.Prestige
            || TutorialService.IsRunning
            || WindowService.GetOpenWindow(WindowLayers.Window) is not { } window
            || window is ChestRewardCollectionWindowView)
        {
            return null;
        }

        window.IsDisplaced = true;
        var request = OpenWindowRequest.Again(window);
        request.Options.AnimationOptions = AnimationOptions.Instant;
        return request;
    }
}

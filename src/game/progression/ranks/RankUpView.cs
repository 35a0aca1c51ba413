using Shaftwell.Core;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button lead to the next rank, once every mission of this one is done.</summary>
public sealed class RankUpView(Button rankUpButton) : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public RewardItemModel RewardItemModel { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>Whoever has claimed the last reward has taken the next rank with it, and need not ask for that again.</summary>
    public void LeadOn()
    {
        if (SceneObject.IsActive)
        {
            Host.Current.Routines.Start(OpenRank());
        }
    }

    /// <summary>Shows the next rank.</summary>
    public void UnlockPrestigeHandler()
    {
        Journal.Info($"[{nameof(RankUpView)}][{nameof(UnlockPrestigeHandler)}]EnterMethod!");
        OpenWindowSignal.Dispatch<RankUpPopupView>(options: new RankUpPopupViewOptions());
    }

    protected override void Wake() => Follow(rankUpButton.Clicked, UnlockPrestigeHandler);

    /// <summary>
    /// A reward that does not stay behind with the old rank is shown first. Whoever does not wait for that taps the button, which leads on
    /// at once.
    /// </summary>
    private IEnumerator<Wait> OpenRank()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => !RewardItemModel.IsPresenting);

        if (SceneObject.IsActive && WindowService.IsSiteWatched && !TutorialService.IsRunning)
        {
            rankUpButton.Click();
        }
    }
}

using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Tutorial;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the guide show the button of the next tier. The player is proud of what he has saved, and given coins would take that from him: she
/// waits until he has earned the price, and until it pays. Then she gives him time to build by himself, and speaks only if he does not.
/// </summary>
internal sealed class NextTierLesson(TierHead head) : View
{
    private const double SecondsToBuild = 10;

    private Routine? waiting;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public PlayTime PlayTime { get; set; } = null!;
    [Inject] public StartTutorialSignal StartTutorialSignal { get; set; } = null!;

    /// <summary>A finger that still buys shall not be taken off its own.</summary>
    private bool IsDue => head is { SellsNextTier: true, NextTier.IsFair: true } && TiersModel.CanUpgradeCurrentTier() && PlayTime.HasSeenAnswer;

    public void Prepare() => waiting ??= StartRoutine(Teach());

    private IEnumerator<Wait> Teach()
    {
        do
        {
            yield return Wait.Until(() => IsDue);
            yield return Wait.Seconds(SecondsToBuild);
        }
        while (!IsDue);

        waiting = null;
        StartTutorialSignal.BeginNow(ShaftwellTutorials.Tiers);
    }
}

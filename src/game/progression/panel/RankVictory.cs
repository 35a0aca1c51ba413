using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Celebrates the next rank when the last thing is done for it, and not when that is claimed: the site rejoices, and the panel of the missions
/// with it, on which this lies.
/// </summary>
internal sealed class RankVictory : View
{
    private readonly Confetti paper = new(40, speed: 1700);
    private bool isWon;
    private bool isTold;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>Other missions count from now on.</summary>
    /// <param name="wasWon">Whether their rank is no news.</param>
    public void BeginAnew(bool wasWon) => isWon = wasWon;

    /// <summary>Celebrates it, unless the player has seen that.</summary>
    /// <param name="byLesson">Whether a lesson speaks of it, which has rejoiced with him before.</param>
    public void Celebrate(bool byLesson)
    {
        if (!isWon)
        {
            (isWon, isTold) = (true, byLesson);

            // It has no owner: a window that hides the panel meanwhile may not end it.
            Host.Current.Routines.Start(Rejoice());
        }
    }

    protected override void Wake() => SceneObject.Add(paper);

    /// <summary>Whatever hides the site only puts that off.</summary>
    private IEnumerator<Wait> Rejoice()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => WindowService.IsSiteWatched || !isWon);

        if (isWon && !isTold)
        {
            SiteJoy.Begin();
        }

        // Above a window it comes when what he has bought has been seen.
        yield return Wait.Until(() => SceneObject.IsActive || !isWon);

        if (isWon)
        {
            Sounds.NextTier.Play();
            SceneObject.AnimateScale(1).From(new Vector3(1.08f, 1.3f, 1)).Over(0.4).With(Ease.OutBack);
            paper.Burst();
        }
    }
}

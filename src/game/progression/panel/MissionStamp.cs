using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Stamps a mission in the second in which it is done: a tick falls onto its picture, the panel gives way, and stars fly out. Coins fly only
/// when the player claims it.
/// </summary>
internal sealed class MissionStamp : Element
{
    private const double FallSeconds = 0.22;

    /// <summary>It falls from the upper right: the picture lies in the lower left corner of the screen, which would cut the tick.</summary>
    private readonly Image tick = new()
    {
        Sprite = Icons.Check, Size = new Vector2(120), Pivot = new Vector2(0.1f), Offset = new Vector2(-48), Active = false,
    };

    private readonly Sparks stars = new(WindowStage.WindowOrder);
    private Routine? waiting;

    public MissionStamp()
    {
        Add(tick);
        Add(stars);
    }

    /// <summary>Falls as soon as the panel is seen, which something that the player has just bought may keep away.</summary>
    /// <param name="panel">What gives way.</param>
    public void FallOn(Element panel)
    {
        waiting?.Stop();
        waiting = Host.Current.Routines.Start(FallWhenSeen(panel));
    }

    private IEnumerator<Wait> FallWhenSeen(Element panel)
    {
        yield return Wait.Until(() => IsActive || IsDestroyed);

        if (IsActive)
        {
            Sounds.MissionDone.Play();
            (tick.Active, tick.Alpha) = (true, 1);
            tick.AnimateScale(1).From(new Vector3(3)).Over(FallSeconds).With(Ease.InQuad).Then(() => Hit(panel));
        }
    }

    private void Hit(Element panel)
    {
        panel.AnimateScale(1).From(new Vector3(1.05f, 0.82f, 1)).Over(0.4).With(Ease.OutBack);
        stars.Burst(Feast.Large);
        tick.AnimateAlpha(0).After(0.5).Over(0.2).Then(() => tick.Active = false);
    }
}

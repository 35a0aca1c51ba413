using Engine.Input;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the window of an upright screen, on the same object, sink until only its tabs are left. So something great that the player has bought has
/// the whole screen until he has seen it, or touches that.
/// </summary>
internal sealed class SinkingSheet : View, IUpdate, IPointerDown
{
    private const double SecondsToSink = 0.3;
    private const double SecondsToRise = 0.25;

    /// <summary>For one second after the sheet sinks, a tap still counts for the price that was under the finger.</summary>
    private const double SecondsOfHaste = 1;

    /// <summary>So long a sheet that the player has brought back does not sink again: he wants to use it, and sees a new house above it.</summary>
    private const double SecondsToStay = 1.5;

    /// <summary>
    /// Takes the taps on the site while the sheet is down, so that they open no building there. In haste it takes those on the sheet as well,
    /// which moves away below the finger.
    /// </summary>
    private readonly Element site = new() { Anchor = Anchor.Fill, IsInLayout = false, TakesTaps = true, Active = false };

    private double sinkTime;

    /// <summary>Whether a tap counts for what was below the finger, however late it comes.</summary>
    private bool keepsTaps;

    /// <summary>When a tap has last brought the sheet back without haste.</summary>
    private double touchTime = double.NegativeInfinity;

    private Vector2 place;
    private Animation? motion;

    /// <summary>What the sheet has sunk for: whether the player has seen all of it, and what happens when the sheet comes back.</summary>
    private (Func<bool> IsOver, Action ThenLeave)? show;

    [Inject] public ITutorialService Tutorials { get; set; } = null!;

    public bool IsDown => show != null;

    /// <summary>Whether a finger or a lesson needs the sheet, or the player has just brought it back.</summary>
    public bool IsNeeded => Tutorials.LeadsPlayer || Host.Current.Input.Touches.Count > 0 || Now < touchTime + SecondsToStay;

    private Element Sheet => (Element)SceneObject;

    private static double Now => Host.Current.Clock.Time;

    private bool IsHasty => Now < sinkTime + SecondsOfHaste;

    /// <summary>Leaves the site to what comes there, unless the sheet is needed.</summary>
    /// <param name="isOver">Whether the player has seen it.</param>
    /// <param name="thenLeave">Is called when the sheet comes back, be it for that or for a touch.</param>
    /// <param name="keepsTaps">Whether he may go on buying as if the sheet had stayed, all the while.</param>
    public void Sink(Func<bool> isOver, Action thenLeave, bool keepsTaps = false)
    {
        if (WideScreen.HasSides || IsNeeded)
        {
            return;
        }

        if (!IsDown)
        {
            // The sheet may still be on its way back.
            motion?.Complete();
            (place, sinkTime) = (Sheet.Offset, Now);
            var way = FreeCanvas.BesideWindow.Low.Y - FreeCanvas.AboveTabs.Low.Y;
            (site.Inset, site.SiblingIndex, site.Active) = (new Edges(0, -FreeCanvas.AboveTabs.Size.Y, 0, 0), int.MaxValue, true);
            motion = Sheet.AnimateOffset(place - new Vector2(0, way)).Over(SecondsToSink).With(Ease.InOutQuad);
        }

        (show, this.keepsTaps) = ((isOver, thenLeave), keepsTaps);
    }

    public void Rise()
    {
        if (show is { } seen)
        {
            motion?.Stop();
            show = null;
            site.SiblingIndex = int.MaxValue;
            motion = Sheet.AnimateOffset(place).Over(SecondsToRise).With(Ease.OutQuad).Then(() => site.Active = false);
            seen.ThenLeave();
        }
    }

    public void Update()
    {
        if (IsDown && !IsHasty)
        {
            site.SiblingIndex = 0;
        }

        // The tap that has bought something, and so lets the sheet sink, ends in the same frame.
        if (show is { } seen && (seen.IsOver() || (Host.Current.Input.HasTapped && Now > sinkTime)))
        {
            Rise();
        }
    }

    /// <summary>Whoever buys on in haste, or while the sheet comes back, is answered by the price that he means, though he does not see it there.</summary>
    public void PointerDown(Pointer pointer)
    {
        if (!site.Active)
        {
            return;
        }

        var counts = !IsDown || IsHasty || keepsTaps;
        Rise();

        if (counts)
        {
            motion!.Complete();

            // The site above the sheet has no price.
            if (UiDetector.IsPointerOverUiObject)
            {
                Host.Current.Pointers.PressAgain(pointer);
                return;
            }
        }

        touchTime = Now;
    }

    protected override void Wake()
    {
        Sheet.Add(site);

        // The new shape of the screen tells the sheet its place.
        Follow(Host.Current.Screen.Resized, () =>
        {
            motion?.Stop();
            show = null;
            site.Active = false;
        });
        Follow(Tutorials.OnTutorialBeginEvent, _ => Rise());
        SceneObject.Get<BaseWindow>()!.Leaving.Add(() => Enabled = false);
    }
}

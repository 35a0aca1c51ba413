using Shaftwell.Cameras;
using Shaftwell.Scene;

namespace Shaftwell.Upgrades;

/// <summary>The view has gone for a while to something that the player has made better.</summary>
/// <param name="camera">Has flown there.</param>
/// <param name="stay">The part of its flight that stays there.</param>
/// <param name="things">All that he has made better and sees from there, the latest last.</param>
internal sealed class Visit(CameraPilot camera, Leg stay, IReadOnlyList<IImproved> things)
{
    public IReadOnlyList<IImproved> Things => things;

    /// <summary>When the view has set off.</summary>
    public double Start { get; } = Host.Current.Clock.Time;

    /// <summary>Whether nothing has taken the view from there.</summary>
    public bool IsOn => camera.IsOn(stay);

    public Viewpoint View => stay.End;

    /// <summary>What the view shows for one more thing if it stays: it goes along with the latest only.</summary>
    public Func<Viewpoint> StayFor(IImproved thing)
    {
        var view = View;
        return thing == things[^1] ? stay.FindEnd : () => view;
    }

    /// <summary>Whether a thing is seen in a view. One that the player sees here already may have grown, and need not fit any more.</summary>
    public bool Shows(IImproved thing, Viewpoint view, CloseView close) =>
        things.Contains(thing) && view == View ? close.Covers(thing.PlaceIn(0), view) : close.Covers(thing, view);
}

using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>Finds what the player has to see to follow the guide, so that she leaves it free.</summary>
/// <param name="lifted">The parts of the interface that the step sets apart.</param>
/// <param name="unmask">The hole over what it shows of the world.</param>
/// <param name="pointer">The finger.</param>
/// <param name="windows">Knows whether the site is seen above a window.</param>
internal sealed class GuideSights(
    LiftedItems lifted, TutorialUnmaskView unmask, TutorialPointerView pointer, IMiningWindowService windows)
{
    /// <summary>So much around a place is seen with it.</summary>
    private const float PlaceSize = 220;

    /// <summary>What the player has, and what waits for him, stays in sight beside her.</summary>
    private static readonly string[] Possessions = ["coins_counter", "finished_mission"];

    /// <summary>All that the guide speaks of. Where nothing is set apart, that is what she has taken the camera to.</summary>
    /// <param name="step">The step in which she speaks.</param>
    /// <param name="pointed">What the finger lies on besides, and how.</param>
    public List<Sight> Find(ITutorialStep step, (SceneObject? Target, PointerSetup? Setup) pointed)
    {
        var sights = lifted.Areas.Select(static area => new Sight(area)).ToList();

        if (unmask.Target != null)
        {
            sights.Add(new Sight(step.CameraMovement.Foresee(unmask.Area), IsMoving: unmask.Target is not Element));
        }
        else if (sights.Count == 0 && step.Find(step.CameraMovement.Aim) is { } aim)
        {
            // Below a sign stands the building to which it belongs.
            var seen = WorldPin.FindTarget(aim) is { } building ? Area.Of(aim).With(Area.Of(building)) : Area.Of(aim);
            sights.Add(new Sight(step.CameraMovement.Foresee(seen).Grow(PlaceSize / 2)));
        }

        var spared = step.DialogCharacterSetup.CharacterState == null ? step.SparedItems : step.SparedItems.Concat(Possessions);
        sights.AddRange(spared.Select(step.Find).OfType<Element>()
            .Where(static item => item.IsActive).Select(static item => new Sight(Area.Of(item))));

        // The finger lies beside its button.
        if (pointed is (Element { IsDestroyed: false } button, { } setup) && button != unmask.Target)
        {
            sights.Add(new Sight(pointer.AreaOn(button, setup.Offset)));
        }

        // What he buys in such a window is seen above it. She stays below, unless she speaks of the whole window.
        if (windows.IsSiteAboveWindow && sights.TrueForAll(static sight => sight.Area.Low.Y > GuideRoom.LeastTop))
        {
            sights.Add(new Sight(FreeCanvas.BesideWindow));
        }

        return sights;
    }
}

using Shaftwell.Ui;
using Wicker.Views;

namespace Shaftwell.Tutorial;

/// <summary>
/// What the player has tapped to go on. If the next step asks for just that he has done it already, and it is tapped for him.
/// </summary>
/// <param name="lesson">What lies over the game while a lesson runs.</param>
/// <param name="tutorials">Knows the next step.</param>
internal sealed class EarlyTap(SceneObject lesson, TutorialService tutorials)
{
    private SceneObject? tapped;

    public bool ClosesWindow => tapped?.GetAbove<Button>()?.SceneObject is CloseButton;

    /// <summary>Keeps what is under his finger.</summary>
    /// <returns>Whether the next step will ask for it.</returns>
    public bool Notice()
    {
        var layers = lesson.Children.OfType<CanvasLayer>().ToList();
        layers.ForEach(static layer => layer.LetsTapsThrough = true);
        var place = Host.Current.Input.MousePosition;
        tapped = Host.Current.Pointers.Find(place);
        layers.ForEach(static layer => layer.LetsTapsThrough = false);
        var wanted = FindWanted().ToList();
        tapped ??= wanted.Find(thing => Area.Of(thing).Covers(Host.Current.Canvas.FromScreen(place)));
        return tapped != null && wanted.Exists(thing => thing.IsAtOrAbove(tapped));
    }

    public void Forget() => tapped = null;

    /// <summary>What the next step will ask for, if it is bright already while the player may just go on.</summary>
    /// <param name="step">The step that lets him.</param>
    public SceneObject? FindShining(ITutorialStep step) => step is not { PointerSetup: null, ClickableDialog: true } ? null
        : FindWanted().FirstOrDefault(thing => step.IsolatedItems.Any(item => step.Find(item.ItemId)?.IsAtOrAbove(thing) == true));

    /// <summary>Forgets what he has tapped, and gives it if that is what he is asked for now.</summary>
    /// <param name="step">The step that has begun.</param>
    public SceneObject? Take(ITutorialStep step)
    {
        var thing = tapped;
        Forget();
        return thing is { IsDestroyed: false }
            && step.IsolatedItems.Any(item => item.FinishStepOnClick && step.Find(item.ItemId)?.IsAtOrAbove(thing) == true) ? thing : null;
    }

    /// <summary>After the last words he need not tap a button again, if that is what he has answered them with.</summary>
    public void PressButton()
    {
        if (tapped is Element { IsDestroyed: false, IsActive: true } thing)
        {
            thing.GetAbove<Button>()?.Click();
        }

        Forget();
    }

    /// <summary>Taps it for him.</summary>
    public static void Repeat(SceneObject thing)
    {
        if (thing.GetAbove<Button>() is { } button)
        {
            button.Click();
        }
        else
        {
            thing.GetAbove<IComponentView>()?.OnTap();
        }
    }

    /// <summary>The things that end the next step when they are tapped, as far as they are there already.</summary>
    private IEnumerable<SceneObject> FindWanted() =>
        from tag in TutorialItemTagView.KnownTo(tutorials.CurrentTutorialId!)
        where tag.SceneObject.IsActive
            && tutorials.NextStep?.IsolatedItems.Any(item => item.FinishStepOnClick && item.ItemId == tag.ItemId) == true
        select tag.SceneObject;
}

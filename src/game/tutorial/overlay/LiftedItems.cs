using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>The parts of the interface that a step speaks of, lifted out of the shade.</summary>
internal sealed class LiftedItems() : CanvasLayer("Lifted")
{
    /// <summary>Parts that are so near each other belong together.</summary>
    private const float Touch = 10;

    public IEnumerable<Area> Areas => Items.Select(static item => item.Area);

    private IEnumerable<TutorialUIItemIsolator> Items => Children.Cast<TutorialUIItemIsolator>();

    /// <summary>Lifts what a step sets apart. Small things lie before large ones, as a cross before its window.</summary>
    /// <param name="step">The step.</param>
    /// <param name="goal">What matters most: it shines.</param>
    /// <param name="pointed">What the finger shows besides: it shines, too.</param>
    /// <param name="leadOn">Called for a tap on what is only to be seen, if the player may just go on.</param>
    public void Isolate(ITutorialStep step, SceneObject? goal, SceneObject? pointed, Action leadOn)
    {
        // A button that has just come has no size yet, nor would the ring around it.
        LayOut();

        var items = from setup in step.IsolatedItems
                    where setup.ItemSpace == IsolatedItemSpace.UI
                    let item = step.Find(setup.ItemId) as Element
                    where item != null
                    orderby item.ActualSize.X * item.ActualSize.Y descending
                    select (Item: item, setup.Interactable);
        var shown = items.ToList();
        var ringed = shown.Exists(part => part.Item == goal)
            ? FindRinged(step, (Element)goal!, shown.ConvertAll(static other => other.Item)) : [];

        DestroyChildren();
        LetsTapsThrough = false;

        foreach (var (item, isInteractable) in shown)
        {
            var shinesAlone = item.IsAtOrAbove(pointed) && !ringed.Contains(item);
            Add(new TutorialUIItemIsolator(item, isInteractable, item == goal ? ringed : shinesAlone ? [item] : [])
            {
                Tapped = step.ClickableDialog && !isInteractable ? leadOn : null,
            });
        }
    }

    public void UpdatePosition()
    {
        foreach (var item in Items)
        {
            item.UpdatePosition();
        }
    }

    /// <summary>Shows the player where to tap.</summary>
    public void Call()
    {
        foreach (var item in Items)
        {
            item.Call();
        }
    }

    /// <summary>The finger points at one thing. What is only to be seen shines together with all that it touches.</summary>
    private static List<Element> FindRinged(ITutorialStep step, Element goal, List<Element> shown)
    {
        var area = Area.Of(goal).Grow(Touch);
        return step.PointerSetup == null ? shown.FindAll(item => Area.Of(item).Common(area) > 0) : [goal];
    }
}

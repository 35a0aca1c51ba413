using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>The parts of the interface that a step speaks of, lifted out of the shade.</summary>
internal sealed class LiftedItems() : CanvasLayer("Lifted")
{
    public IEnumerable<Area> Areas => Items.Select(static item => item.Area);

    private IEnumerable<TutorialUIItemIsolator> Items => Children.Cast<TutorialUIItemIsolator>();

    /// <summary>Lifts what a step sets apart. Small things lie before large ones, as a cross before its window.</summary>
    /// <param name="step">The step.</param>
    /// <param name="pointed">What the finger shows: it shines.</param>
    /// <param name="leadOn">Called for a tap on what is only to be seen, if the player may just go on.</param>
    public void Isolate(ITutorialStep step, SceneObject? pointed, Action leadOn)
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
        var shining = shown.LastOrDefault(part => part.Item.IsAtOrAbove(pointed)).Item;
        DestroyChildren();
        LetsTapsThrough = false;

        foreach (var (item, isInteractable) in shown)
        {
            Add(new TutorialUIItemIsolator(item, isInteractable, shines: item == shining)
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
}

namespace Shaftwell.Shop;

/// <summary>Lets the goods in a list notice when they come into view.</summary>
public sealed class InventoryDragRectView(ScrollView list) : View
{
    private const double Pause = 0.3;

    private bool isWatching;

    [Inject] public InventoryItemDetectorService Detector { get; set; } = null!;

    protected override void Start()
    {
        Detector.Viewport = list;
        Detector.RectDragged.Raise();
        Follow(list.Moved, Watch);
    }

    /// <summary>However long the list moves, it is enough to look now and then, and once it has come to rest.</summary>
    private void Watch()
    {
        if (!isWatching)
        {
            isWatching = true;
            StartRoutine(Look());
        }
    }

    private IEnumerator<Wait> Look()
    {
        yield return Wait.Seconds(Pause);
        isWatching = false;
        Detector.RectDragged.Raise();
    }
}

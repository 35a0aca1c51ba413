namespace Shaftwell.Ui;

/// <summary>
/// Says something of a thing, above the plates that are there, such as what it can do more. It nods when that is said again; in the end
/// it rises and fades, or only fades below a later one.
/// </summary>
public sealed class HUDGainView : HUDElementViewBase
{
    private const double ReadSeconds = 0.8;
    private const double LeaveSeconds = 0.8;

    private static readonly Vector2 Place = new(0, 30);
    private static readonly Vector2 WayUp = new(0, 90);

    private readonly NewsRoom room = new() { Margin = new Edges(10, 10) };

    /// <summary>It grows upwards, so that further lines don't cover what has gained.</summary>
    private readonly Label label = new() { Style = Letters.Gain with { Size = 72 }, Pivot = new Vector2(0.5f, 0) };

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    public override void SetText(string text)
    {
        var isNew = label.Text.Length == 0;
        label.Text = text;
        label.StopAnimations();
        label.Alpha = 1;
        label.Offset = Place + room.Find(Place, WindowService.FreeSite);
        label.SpringOrNod(isNew);
        label.AnimateAlpha(0).After(ReadSeconds).Over(LeaveSeconds).Then(SceneObject.Destroy);
        label.Sequence().Wait(ReadSeconds).Then(Rise);
    }

    protected override void Wake()
    {
        label.Add(room);
        SceneObject.Add(label);
    }

    private void Rise()
    {
        var end = label.Offset + WayUp;

        if (room.IsFree(end) && room.FindWayInside(end, WindowService.FreeSite) == Vector2.Zero)
        {
            label.AnimateOffset(end).Over(LeaveSeconds);
        }
    }
}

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
    private readonly NewsPlate words = new();

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    public override void SetText(string text)
    {
        var isNew = words.Text.Length == 0;
        words.Text = text;
        words.StopAnimations();
        words.Alpha = 1;
        words.Offset = Place + room.Find(Place, WindowService.FreeSite);
        words.SpringOrNod(isNew);
        words.AnimateAlpha(0).After(ReadSeconds).Over(LeaveSeconds).Then(SceneObject.Destroy);
        words.Sequence().Wait(ReadSeconds).Then(Rise);
    }

    protected override void Wake()
    {
        words.Add(room);
        SceneObject.Add(words);
    }

    private void Rise()
    {
        var end = words.Offset + WayUp;

        if (room.IsFree(end) && room.FindWayInside(end, WindowService.FreeSite) == Vector2.Zero)
        {
            words.AnimateOffset(end).Over(LeaveSeconds);
        }
    }
}

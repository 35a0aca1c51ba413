using System.Numerics;
using Contexts.Injection;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>
/// What something has gained, above the plates that are there. It stays and counts while the player goes on buying; then it
/// rises and fades.
/// </summary>
public sealed class HUDGainView : HUDElementViewBase
{
    private const double SpringSeconds = 0.3;
    private const double CountSeconds = 0.12;
    private const double ReadSeconds = 0.5;
    private const double LeaveSeconds = 0.8;

    private static readonly Vector2 Place = new(0, 30);
    private static readonly Vector2 WayUp = new(0, 90);

    private readonly GivesWay room = new(SignRank.News) { Margin = new Edges(10, 10) };

    /// <summary>It grows upwards, so that further lines don't cover what has gained.</summary>
    private readonly Label label = new() { Style = Letters.Gain with { Size = 72 }, Pivot = new Vector2(0.5f, 0) };

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    public override void SetText(string text)
    {
        var isNew = label.Text.Length == 0;
        label.Text = text;
        label.StopAnimations();
        label.Alpha = 1;
        var place = Place + room.FindRoom(Place, WindowService.FreeSite);

        if (isNew)
        {
            label.Offset = place;
        }

        label.AnimateScale(1).From(new Vector3(isNew ? 0.5f : 1.14f)).Over(isNew ? SpringSeconds : CountSeconds);
        label.Sequence()
            .Then(label.AnimateOffset(place).Over(SpringSeconds))
            .Wait(ReadSeconds)
            .Then(label.AnimateOffset(place + WayUp).Over(LeaveSeconds))
            .And(label.AnimateAlpha(0).Over(LeaveSeconds))
            .Then(SceneObject.Destroy);
    }

    protected override void Wake()
    {
        label.Add(room);
        SceneObject.Add(label);
    }
}

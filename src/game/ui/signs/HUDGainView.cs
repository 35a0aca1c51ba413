using System.Numerics;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>What something has gained. It stays and counts while the player goes on buying; then it rises and fades.</summary>
public sealed class HUDGainView : HUDElementViewBase
{
    private const double SpringSeconds = 0.3;
    private const double CountSeconds = 0.12;
    private const double ReadSeconds = 0.5;
    private const double LeaveSeconds = 0.8;

    private static readonly Vector2 Place = new(0, 30);
    private static readonly Vector2 End = new(0, 120);

    /// <summary>What stands there makes way before it is reached.</summary>
    private static readonly Edges Air = new(10, 60, 10, 10);

    /// <summary>It grows upwards, so that further lines don't cover what has gained.</summary>
    private readonly Label label = new() { Style = Letters.Gain with { Size = 72 }, Pivot = new Vector2(0.5f, 0) };

    /// <summary>Kept, but nothing shows it.</summary>
    public override float FillAmount { get; set; }

    public override void SetText(string text)
    {
        var isNew = label.Text.Length == 0;
        label.Text = text;
        label.StopAnimations();
        label.Alpha = 1;
        label.AnimateScale(1).From(new Vector3(isNew ? 0.5f : 1.14f)).Over(isNew ? SpringSeconds : CountSeconds);
        label.Sequence()
            .Then(label.AnimateOffset(Place).Over(SpringSeconds))
            .Wait(ReadSeconds)
            .Then(label.AnimateOffset(End).Over(LeaveSeconds))
            .And(label.AnimateAlpha(0).Over(LeaveSeconds))
            .Then(SceneObject.Destroy);
    }

    protected override void Wake()
    {
        label.Add(new GivesWay(SignRank.News) { Margin = Air });
        SceneObject.Add(label);
    }
}

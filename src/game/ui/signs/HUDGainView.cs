using System.Numerics;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>What something can do more. In the end it rises and fades.</summary>
public sealed class HUDGainView : HUDCountingView
{
    private const double LeaveSeconds = 0.8;

    private static readonly Vector2 WayUp = new(0, 90);

    /// <summary>It grows upwards, so that further lines don't cover what has gained.</summary>
    private readonly Label label = new() { Style = Letters.Gain with { Size = 72 }, Pivot = new Vector2(0.5f, 0) };

    protected override Element Sign => label;

    public override void SetText(string text)
    {
        label.Text = text;
        Call();
    }

    protected override void End()
    {
        label.AnimateOffset(label.Offset + WayUp).Over(LeaveSeconds);
        label.AnimateAlpha(0).Over(LeaveSeconds).Then(SceneObject.Destroy);
    }
}

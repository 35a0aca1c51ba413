namespace Shaftwell.Attic;

/// <summary>
/// The same for a panel that may reach the edge of the screen on some sides. It knows better than a few phones where their
/// notches are, and tells others what it found.
/// </summary>
public sealed class SafeArea : UiSafeArea
{
    private static readonly PerHost<RectEvent> Updates = new(() => new RectEvent());

    // What is left on an upright screen, and on one that lies on its side.
    private static readonly ScreenArea[] NSA_iPhoneX =
        [new(0, 0.04187192f, 1, 0.9039409f), new(0.054187194f, 0.056f, 0.89162564f, 0.944f)];

    private static readonly ScreenArea[] NSA_Pixel3XL_LSL = [new(0, 0, 1, 0.94222975f), new(0, 0, 0.94222975f, 1)];

    private static readonly string[] HiddenNotches =
    [
        "OPPO CPH1909", "samsung SM-A105F", "samsung SM-G973F", "samsung SM-G9700", "samsung SM-G9730", "samsung SM-G9750",
        "samsung SM-G975U1",
    ];

    /// <summary>Raised with each area into which a panel was fitted.</summary>
    public static RectEvent UpdateSafe => Updates.Value;

    /// <summary>The phone's model.</summary>
    public string Device { get; init; } = Host.Current.Device.Model;

    public bool DebugLog { get; init; }

    public bool ApplyXLeft { get; init; } = true;

    public bool ApplyXRight { get; init; } = true;

    public bool ApplyYTop { get; init; } = true;

    public bool ApplyYBottom { get; init; } = true;

    /// <summary>The areas of a phone that does not tell them itself.</summary>
    public static IReadOnlyList<ScreenArea>? AreasOf(string device) =>
        HiddenNotches.Contains(device) ? NSA_Pixel3XL_LSL
        : device.Contains("s10", StringComparison.OrdinalIgnoreCase) ? NSA_iPhoneX
        : null;

    protected override ScreenArea GetSafeArea()
    {
        var screen = Host.Current.Screen;
        return AreasOf(Device) is { } known ? known[screen.Height > screen.Width ? 0 : 1] : base.GetSafeArea();
    }

    protected override void ApplySafeArea(ScreenArea area)
    {
        Fit(
            new Vector2(ApplyXLeft ? area.Low.X : 0, ApplyYBottom ? area.Low.Y : 0),
            new Vector2(ApplyXRight ? area.High.X : 1, ApplyYTop ? area.High.Y : 1));
        UpdateSafe.Raise(area);

        if (DebugLog)
        {
            Journal.Info($"New safe area applied to {SceneObject.Name}: {area} on {Host.Current.Screen.Size}");
        }
    }

    public sealed class RectEvent : Event<ScreenArea>;
}

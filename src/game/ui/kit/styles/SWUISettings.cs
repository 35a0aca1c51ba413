using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>With what every button begins, and how large it is for a finger.</summary>
public sealed class SWUISettings
{
    private static readonly PerHost<SWUISettings> Shared = new(() => new SWUISettings());

    private SWUISettings() => Host.Current.Screen.Resized.Add(MeasureHitAreas);

    /// <summary>Those of this game.</summary>
    public static SWUISettings Def => Shared.Value;

    public SoundProfile DefaultButtonSound { get; set; } = Sounds.Click;

    public SWUITransitionStyle DefaultButtonTransitionStyle { get; set; } = new();

    public SWUIButtonHoldRepetitiveConfigs DefaultButtonRepetitiveConfigs { get; set; } = new();

    public HitSizeAdaptSettings HitSizeAdaptSettings { get; set; } = new();

    /// <summary>Whether the player sees where things can be hit: for whoever builds the game.</summary>
    public bool DebugDraw { get; private set; }

    public Colour HitShapeDebugColor { get; } = new(0, 1, 0, 0.1f);

    public Event OnDebugDrawChanged { get; } = new();

    public void SetDebugDraw(bool value)
    {
        if (DebugDraw != value)
        {
            DebugDraw = value;
            OnDebugDrawChanged.Raise();
            MeasureHitAreas();
        }
    }

    /// <summary>Those that are switched on later see to it themselves.</summary>
    private static void MeasureHitAreas()
    {
        foreach (var area in Host.Current.Scene.All<SWUIHitAreaUI>())
        {
            area.Validate();
        }
    }
}

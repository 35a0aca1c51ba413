namespace Shaftwell.Sound;

/// <summary>Lets the player feel what the game does, if the player wants that and the device can.</summary>
public sealed class HapticFeedback : Component
{
    private const string IsOnKey = "Settings.Vibration";

    private static readonly PerHost<bool> Switch = new(() => false);

    /// <summary>Off until this has started; then the player's choice, kept from one start to the next.</summary>
    public static bool IsOn
    {
        get => Switch.Value;
        set
        {
            Host.Current.Preferences.SetBool(IsOnKey, value);
            Switch.Value = value;
        }
    }

    public static void TriggerLightImpact()
    {
        if (IsOn)
        {
            Host.Current.Haptics.LightImpact();
        }
    }

    protected override void Start()
    {
        IsOn = Host.Current.Preferences.GetBool(IsOnKey, otherwise: true);
        Host.Current.Haptics.Initialise();
    }

    protected override void SwitchedOff() => Host.Current.Haptics.Release();
}

using Contexts.Signals;

namespace Shaftwell.Settings;

/// <summary>Starts the store's own review; the flag leads to the store's page in any case.</summary>
public sealed class ShowNativeRateUsSignal : Signal<bool>;

/// <summary>Tells how the player answered the rating popup, and with how many stars.</summary>
public sealed class CustomRateUsPopupSignal : Signal<CustomRateUsPopupResponse, int>;

public enum CustomRateUsPopupResponse
{
    None = 0,
    Rate = 1,
    Later = 2,
    Close = 3,
}

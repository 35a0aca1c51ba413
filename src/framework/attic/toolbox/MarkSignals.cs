using System.Numerics;
using Contexts.Signals;
using Wicker.Views;

namespace Wicker.Toolbox;

// Ask for marks, effects and windows by signals, where a game has no way of its own to them.

/// <summary>What a mark over a building says.</summary>
public enum HudState
{
    Hide = 0,
    New = 1,
    Unlocked = 2,
    Caution = 3,
    Upgrade = 4,
    Destroy = 5,
}

public sealed class HudSignal : Signal<IComponentView, HudState, Vector3>;

public sealed class HudCanvasOnStartSignal : Signal;

public sealed class HudCoinsSignal : Signal<Vector3, int, string>;

public sealed class FxHUDSignal : Signal<string, Vector3>;

public sealed class FxUISignal : Signal<string, Vector3>;

public sealed class ShowWindowSignal : Signal<string>;

public sealed class HideWindowSignal : Signal;

public sealed class TapSignal : Signal;

public sealed class CompleteRewardedVideoSignal : Signal;

public sealed class ComponentOnDestroy : Signal<IComponentView>;

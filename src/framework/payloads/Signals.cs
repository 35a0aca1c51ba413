using System.Numerics;
using Contexts.Signals;
using Wicker.Views;

namespace Wicker.Payloads;

/// <summary>Which part of the game's state to save.</summary>
public enum SaveType
{
    Player = 2,
    Game = 4,
    All = 6,
}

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

/// <summary>Starts the game; its commands are the start-up.</summary>
public sealed class StartSignal : Signal;

public sealed class SaveSignal : Signal<SaveType>;

/// <summary>Saves everything; forced, it does so even during a rank-up.</summary>
public sealed class SaveAllSignal : Signal<bool>;

/// <summary>The pointer began to drag, at this place on the screen.</summary>
public sealed class InputDragInitSignal : Signal<Vector3>;

/// <summary>The pointer drags on.</summary>
public sealed class InputDragSignal : Signal<Vector3>;

/// <summary>The pointer let go after a drag.</summary>
public sealed class InputDragReleaseSignal : Signal<Vector3>;

/// <summary>Switches the detection of drags by hand.</summary>
public sealed class InputInitDragSwitchSignal : Signal<bool>;

// Marks, effects and windows as the framework knows them. A game that has ways of its own hears none of these.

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

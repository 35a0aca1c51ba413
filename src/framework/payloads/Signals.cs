using System.Numerics;
using Contexts.Signals;

namespace Wicker.Payloads;

/// <summary>Starts the game; its commands are the start-up.</summary>
public sealed class StartSignal : Signal;

/// <summary>Saves everything.</summary>
public sealed class SaveAllSignal : Signal;

/// <summary>The pointer began to drag, at this place on the screen.</summary>
public sealed class InputDragInitSignal : Signal<Vector3>;

/// <summary>The pointer drags on.</summary>
public sealed class InputDragSignal : Signal<Vector3>;

/// <summary>The pointer let go after a drag.</summary>
public sealed class InputDragReleaseSignal : Signal<Vector3>;

/// <summary>Switches the detection of drags by hand.</summary>
public sealed class InputInitDragSwitchSignal : Signal<bool>;

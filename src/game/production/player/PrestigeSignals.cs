using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Raises the rank; its commands empty the site.</summary>
public sealed class SwitchPrestigeSignal : Signal;

/// <summary>Tells that the player pressed the button that raises the rank.</summary>
public sealed class SwitchPrestigeBtnPressedSignal : Signal;

/// <summary>Tells that the new rank has begun.</summary>
public sealed class PrestigeSwitchedSignal : Signal;

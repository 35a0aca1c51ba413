using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Asks for everything that a new unit's key says about it.</summary>
public sealed class ValidateUnitModelSignal : Signal<UnitModel>;

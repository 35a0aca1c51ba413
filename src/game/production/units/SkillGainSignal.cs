using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Tells by how much a unit is better because a manager has risen or come to work, or how much worse without him.</summary>
public sealed class SkillGainSignal : Signal<UnitModel, double>;

using Engine.Assets;

namespace Shaftwell.Scene;

/// <summary>A model of a building, and the tier from which it is shown.</summary>
public sealed record RuleAddr(Template Model, int DisplayFromTierLevel);

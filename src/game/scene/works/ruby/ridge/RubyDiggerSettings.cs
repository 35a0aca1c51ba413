namespace Shaftwell.Scene;

/// <summary>How fast the ruby digger works.</summary>
/// <param name="MovingSpeed">On its rails, in units a second.</param>
/// <param name="LadleSpeed">The same for the ladles around its boom.</param>
public sealed record RubyDiggerSettings(float MovingSpeed = 0.42f, float LadleSpeed = 1.5f);

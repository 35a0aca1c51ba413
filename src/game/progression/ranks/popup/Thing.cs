namespace Shaftwell.Progression;

/// <summary>Something that a rank brings, takes or leaves to the player.</summary>
/// <param name="Name">As he reads it.</param>
/// <param name="Amount">How much of it, if that is to be told.</param>
internal sealed record Thing(Sprite Icon, string Name, string Amount = "");

namespace Shaftwell.Cheats;

/// <summary>Marks the object below which the cheat screen belongs.</summary>
public sealed class CheatsRoot : Component;

namespace Shaftwell.Core;

/// <summary>What a player must have reached before something is there for him.</summary>
/// <param name="Rank">The rank that brings it.</param>
/// <param name="Missions">How many missions of that rank he has claimed; a higher rank asks for none.</param>
/// <param name="Tutorial">The tutorial that must be over, if there is one.</param>
public sealed record Gate(int Rank = 0, int Missions = 0, string Tutorial = "");

namespace Shaftwell.Scene;

/// <summary>What belongs to one layer of a quarry.</summary>
public sealed record Level(RocksPlane Plane, MapScanner Scanner, MaskStore Store);

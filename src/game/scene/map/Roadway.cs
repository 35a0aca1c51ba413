namespace Shaftwell.Scene;

/// <summary>What lies under the vehicles of a haul road.</summary>
public enum Roadway
{
    /// <summary>Stamped earth between kerbs.</summary>
    Dirt,
    Asphalt,
    Rails,
    Air,
}

namespace Shaftwell.Scene;

/// <summary>What a route runs on.</summary>
public enum Roadway
{
    /// <summary>Stamped earth between kerbs.</summary>
    Dirt,
    Asphalt,
    Rails,
    Air,
}

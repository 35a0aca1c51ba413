namespace Render.Card;

/// <summary>What a shader can be asked for beyond its usual way, by the name for which its files look with #ifdef.</summary>
internal static class Trait
{
    /// <summary>Paints a tile of the kept picture: waves lie still, and moving shadows and clouds come when it is shown.</summary>
    public const string Kept = "KEPT";

    /// <summary>
    /// Paints what moves in front of a kept picture: shadows have harder edges, and only corners look at clouds and at all lamps.
    /// </summary>
    public const string Quick = "QUICK";

    /// <summary>Shows those parts of a tile in front of which nothing moves.</summary>
    public const string Quiet = "QUIET";

    /// <summary>Finds depths as the camera sees them, and not the sun.</summary>
    public const string Camera = "CAMERA";

    /// <summary>Draws the shadows of what moves, and not of what stands.</summary>
    public const string Moving = "MOVING";

    /// <summary>Places many copies of a mesh by the buffers of its material.</summary>
    public const string Copies = "COPIES";

    /// <summary>Multiplies a flat picture into what lies behind it.</summary>
    public const string Darken = "DARKEN";
}

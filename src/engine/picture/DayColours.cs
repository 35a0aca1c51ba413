using System.Numerics;

namespace Engine.Picture;

/// <summary>The light of a day, in shares of red, green and blue. The sun's place never changes.</summary>
/// <param name="Sun">What falls straight on things.</param>
/// <param name="Sky">What comes from above, also into the shadows.</param>
/// <param name="Ground">What the ground throws back.</param>
public sealed record DayColours(Vector3 Sun, Vector3 Sky, Vector3 Ground)
{
    /// <summary>A late morning in summer: warm light, and shadows with the blue of the sky in them.</summary>
    public static readonly DayColours Summer = new(
        new Vector3(1, 0.9f, 0.7f) * 2.05f,
        new Vector3(0.55f, 0.68f, 1) * 0.74f,
        new Vector3(1, 0.72f, 0.5f) * 0.46f);
}

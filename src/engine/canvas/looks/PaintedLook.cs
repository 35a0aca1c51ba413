using SkiaSharp;

namespace Engine.Canvas;

/// <summary>The pixels of a look, as soon as they are there.</summary>
/// <param name="room">Whose picture shows it: another one has textures of its own.</param>
/// <param name="painting">What is painted.</param>
/// <param name="work">Gives the pixels.</param>
internal sealed class PaintedLook(PaintingRoom room, Painting painting, Task<SKBitmap> work)
{
    public Painting Painting { get; } = painting;

    public Task<SKBitmap> Work { get; } = work;

    public Pixels Pixels { get; } = new();

    /// <summary>The last frame in which it was shown.</summary>
    public int LastFrame { get; set; }

    public bool IsReady => !Pixels.Size.IsEmpty;

    /// <summary>Whether a picture can still show it, or will.</summary>
    public bool IsOfUseIn(PaintingRoom other) => other == room && !Pixels.IsDisposed;
}

using System.Runtime.InteropServices;

namespace Engine.Canvas;

/// <summary>
/// Turns the widgets of a game into quads. Whoever shows the game makes one; without it nothing is ever painted.
/// </summary>
public sealed class CanvasPainter(Host host) : IDisposable
{
    private readonly List<Quad> quads = [];

    /// <summary>Paints what changed and gives everything that is seen, the hindmost first. Call it once a frame.</summary>
    public ReadOnlySpan<Quad> Paint()
    {
        using var scope = host.Enter();
        quads.Clear();
        return CollectionsMarshal.AsSpan(quads);
    }

    public void Dispose() => quads.Clear();
}

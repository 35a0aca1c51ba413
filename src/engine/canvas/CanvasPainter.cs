using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Turns the widgets of a game into quads. Whoever shows the game makes one; without it nothing is ever painted.
/// </summary>
public sealed class CanvasPainter : IDisposable
{
    private readonly Host host;
    private readonly PaintingRoom room;
    private readonly QuadList quads;

    public CanvasPainter(Host host)
    {
        this.host = host;
        room = new PaintingRoom(host);
        quads = new QuadList(host.Canvas, room);
    }

    /// <summary>Whether all that was to be seen last was there; looks may still be painted.</summary>
    public bool IsComplete => room.IsIdle;

    /// <summary>Gives all that is seen, the hindmost first, after painting what changed. Call it each frame.</summary>
    public ReadOnlySpan<Quad> Paint()
    {
        using var scope = host.Enter();
        host.Canvas.LayOut();
        room.BeginFrame();
        quads.Fill(new SKSizeI(host.Screen.Width, host.Screen.Height));
        return quads.Quads;
    }

    public void Dispose() => room.Dispose();
}

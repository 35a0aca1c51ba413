using Engine;
using Render.Canvas;
using Render.Card;
using Render.World;

namespace Render;

/// <summary>Shows a game in the window that is open on this thread.</summary>
public sealed class GamePicture : IDisposable
{
    private readonly Host host;
    private readonly WorldPicture world;
    private readonly CanvasPicture canvas;

    /// <param name="host">The game.</param>
    /// <param name="isKept">
    /// Whether what stands is drawn once and then kept. By default it is where no graphics card helps.
    /// </param>
    public GamePicture(Host host, bool? isKept = null)
    {
        this.host = host;
        Gl.Load();
        var keeps = isKept ?? Driver.IsSoftware;
        HasQualities = !keeps;
        world = new WorldPicture(host, keeps);
        canvas = new CanvasPicture(host, world.Draw);
    }

    /// <summary>
    /// Whether it follows the quality of the screen. A kept picture is done once, and would only have to begin anew.
    /// </summary>
    public bool HasQualities { get; }

    /// <summary>Draws the game as it is now.</summary>
    /// <param name="wait">Whether everything must be there, however long it takes.</param>
    public void Draw(bool wait = false)
    {
        using var scope = host.Enter();
        world.Refresh(wait);
        canvas.Draw(wait);
    }

    /// <summary>Draws the canvas as soon as all of it is painted, when it hides the world: the first thing one sees.</summary>
    public void DrawCanvas()
    {
        using var scope = host.Enter();
        canvas.Draw(wait: true);
    }

    public void Dispose()
    {
        world.Dispose();
        canvas.Dispose();
    }
}

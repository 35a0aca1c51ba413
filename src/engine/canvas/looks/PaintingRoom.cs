using Engine.Log;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Has looks painted beside the game, and keeps what was shown lately: a window that opens again is there at once.
/// </summary>
internal sealed class PaintingRoom(Host host) : IDisposable
{
    private const long LargestKeep = 96 << 20;

    private readonly Dictionary<Painting, PaintedLook> looks = [];
    private long bytes;

    public int Frame { get; private set; }

    /// <summary>Paintings that were begun and are not there yet.</summary>
    public int Open { get; private set; }

    public void BeginFrame()
    {
        Frame++;

        if (bytes > LargestKeep)
        {
            DropOldest();
        }
    }

    public PaintedLook Get(Painting painting)
    {
        if (!looks.TryGetValue(painting, out var look))
        {
            look = new PaintedLook(painting) { LastFrame = Frame };
            looks[painting] = look;
            _ = Paint(look);
        }

        return look;
    }

    public void Dispose()
    {
        foreach (var look in looks.Values)
        {
            look.Pixels.Dispose();
        }

        looks.Clear();
        bytes = 0;
    }

    private async Task Paint(PaintedLook look)
    {
        Open++;

        try
        {
            Deliver(look, await host.Background.Run(look.Painting.Paint));
        }
        catch (Exception exception)
        {
            Journal.Error($"{look.Painting.Look.GetType().Name} could not be painted", exception);
            Deliver(look, new Painting(new MissingLook(), look.Painting.Width, look.Painting.Height, 1).Paint());
        }

        Open--;
    }

    private void Deliver(PaintedLook look, SKBitmap bitmap)
    {
        if (look.Pixels.IsDisposed)
        {
            bitmap.Dispose();
            return;
        }

        look.Pixels.Show(bitmap);
        bytes += bitmap.ByteCount;
    }

    private void DropOldest()
    {
        foreach (var look in looks.Values.Where(look => look.IsReady).OrderBy(look => look.LastFrame).ToList())
        {
            if (bytes < LargestKeep / 2 || look.LastFrame >= Frame - 1)
            {
                return;
            }

            bytes -= look.Pixels.Bitmap!.ByteCount;
            looks.Remove(look.Painting);
            look.Pixels.Dispose();
        }
    }
}

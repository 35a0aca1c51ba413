using Engine.Log;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Has looks painted beside the game, and keeps what was shown lately: a window that opens again is there at once.
/// </summary>
internal sealed class PaintingRoom(Host host) : IDisposable
{
    private const long LargestKeep = 96 << 20;

    /// <summary>Each new picture must go to the graphics card, and no frame should wait for many.</summary>
    private const int MostPerFrame = 16;

    private readonly Dictionary<Painting, PaintedLook> looks = [];
    private readonly List<PaintedLook> open = [];
    private long bytes;

    public int Frame { get; private set; }

    /// <summary>Whether nothing is being painted.</summary>
    public bool IsIdle => open.Count == 0;

    public void BeginFrame()
    {
        Frame++;
        FinishSome();

        if (bytes > LargestKeep)
        {
            DropOldest();
        }
    }

    public PaintedLook Get(Painting painting)
    {
        if (looks.TryGetValue(painting, out var look))
        {
            return look;
        }

        look = new PaintedLook(painting, host.Background.Run(painting.Paint)) { LastFrame = Frame };
        looks[painting] = look;

        if (look.Work.IsCompleted)
        {
            Finish(look);
        }
        else
        {
            open.Add(look);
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
        open.Clear();
        bytes = 0;
    }

    private void FinishSome()
    {
        var left = MostPerFrame;

        for (var i = 0; i < open.Count && left > 0; i++)
        {
            if (open[i].Work.IsCompleted)
            {
                Finish(open[i]);
                open.RemoveAt(i--);
                left--;
            }
        }
    }

    private void Finish(PaintedLook look)
    {
        var bitmap = ResultOf(look);
        look.Pixels.Show(bitmap);
        bytes += bitmap.ByteCount;
    }

    private static SKBitmap ResultOf(PaintedLook look)
    {
        if (look.Work.Exception is not { } failure)
        {
            return look.Work.Result;
        }

        Journal.Error($"{look.Painting.Look.GetType().Name} could not be painted", failure.InnerException!);
        return new Painting(new MissingLook(), look.Painting.Width, look.Painting.Height, 1).Paint();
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

using Engine.Log;
using Engine.Time;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Has looks painted beside the game, and keeps what was shown lately: a window that opens again is there at once.
/// </summary>
internal sealed class PaintingRoom(Host host) : IDisposable
{
    private const long LargestKeep = 96 << 20;

    /// <summary>Each new picture must go to the graphics card, and no frame should wait for many.</summary>
    private const int PicturesPerFrame = 16;

    /// <summary>
    /// So many letters are painted within a frame, which takes about a millisecond. A window full of texts has to wait.
    /// </summary>
    private const int LettersPerFrame = 80;

    /// <summary>So many boxes and small pictures as well: each takes about a fifth of a millisecond.</summary>
    private const int QuickOnesPerFrame = 6;

    /// <summary>Of a longer frame the same share is spent, up to so many times as much.</summary>
    private const float LongestFrame = 8;

    private const float UsualPace = 60;

    private readonly InlineBackground atOnce = new();
    private readonly Dictionary<Painting, PaintedLook> looks = [];
    private readonly List<PaintedLook> open = [];
    private long bytes;
    private int lettersLeft;
    private int quickOnesLeft;
    private int picturesLeft;

    public int Frame { get; private set; }

    /// <summary>Whether nothing is being painted.</summary>
    public bool IsIdle => open.Count == 0;

    public void BeginFrame()
    {
        Frame++;
        var length = Math.Clamp(host.Clock.UnscaledDelta * UsualPace, 1, LongestFrame);
        lettersLeft = (int)(LettersPerFrame * length);
        quickOnesLeft = (int)(QuickOnesPerFrame * length);
        picturesLeft = (int)(PicturesPerFrame * length);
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

        look = new PaintedLook(this, painting, PlaceFor(painting).Run(painting.Paint)) { LastFrame = Frame };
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

    private IBackground PlaceFor(Painting painting)
    {
        if (quickOnesLeft > 0 && painting.Look.IsQuickFor(painting.Height / painting.Scale))
        {
            quickOnesLeft--;
            return atOnce;
        }

        var letters = painting.Look.Letters;

        if (letters == 0 || letters > lettersLeft)
        {
            return host.Background;
        }

        lettersLeft -= letters;
        return atOnce;
    }

    private void FinishSome()
    {
        for (var i = 0; i < open.Count && picturesLeft > 0; i++)
        {
            if (open[i].Work.IsCompleted)
            {
                Finish(open[i]);
                open.RemoveAt(i--);
                picturesLeft--;
            }
        }
    }

    private void Finish(PaintedLook look)
    {
        look.Pixels.Show(ResultOf(look));
        bytes += SizeOf(look);
    }

    private static long SizeOf(PaintedLook look) => (long)look.Pixels.Size.Width * look.Pixels.Size.Height * sizeof(uint);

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

            bytes -= SizeOf(look);
            looks.Remove(look.Painting);
            look.Pixels.Dispose();
        }
    }
}

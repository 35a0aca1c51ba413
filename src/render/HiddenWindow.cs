using Raylib_cs;
using Render.Card;
using SkiaSharp;

namespace Render;

/// <summary>A window that nobody sees, for pictures and measurements.</summary>
public sealed class HiddenWindow : IDisposable
{
    public HiddenWindow(int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width, height, "");
        Gl.Load();
        Width = width;
        Height = height;
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Who draws into it.</summary>
    public string Driver => Card.Driver.Name;

    /// <summary>Ends a frame as in a real window, and waits until it is drawn.</summary>
    public static void Show() => Raylib.SwapScreenBuffer();

    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Raylib.PollInputEvents();
        (Width, Height) = (width, height);
    }

    /// <summary>What was drawn last.</summary>
    public SKBitmap TakePicture() => Target.ReadWindow(Width, Height);

    public void Dispose() => Raylib.CloseWindow();
}

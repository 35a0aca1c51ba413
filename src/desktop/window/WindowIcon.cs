using Engine.Canvas;
using Raylib_cs;
using SkiaSharp;
using Image = Raylib_cs.Image;

namespace Shaftwell.Desktop;

/// <summary>The small picture that stands for the game among the other windows.</summary>
internal static unsafe class WindowIcon
{
    private const int Size = 64;

    public static void Show(SpriteBook sprites)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        sprites.Paint(canvas, new Sprite("icons", "pickaxe"), SKRect.Create(Size, Size));
        Raylib.SetWindowIcon(new Image
        {
            Data = (void*)bitmap.GetPixels(),
            Width = Size,
            Height = Size,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }
}

using System.Numerics;
using SkiaSharp;

namespace Render.Card;

/// <summary>A picture on the graphics card.</summary>
internal sealed unsafe class Texture : IDisposable
{
    private readonly TextureKind kind;

    public Texture(TextureKind kind, int width = 0, int height = 0)
    {
        this.kind = kind;
        Bind(0);
        var filter = kind.IsSmooth ? GlName.Linear : GlName.Nearest;
        Set(GlName.MagnifyFilter, filter);
        Set(GlName.MinifyFilter, kind.HasSmallerCopies ? GlName.LinearMipmapLinear : filter);
        Set(GlName.WrapAcross, kind.Repeats ? GlName.Repeat : GlName.ClampToEdge);
        Set(GlName.WrapDown, kind.Repeats ? GlName.Repeat : GlName.ClampToEdge);

        if (kind.ComparesDepth)
        {
            Set(GlName.CompareMode, GlName.CompareToReference);
            Set(GlName.CompareFunction, (int)GlName.LessOrEqual);
        }

        if (width > 0)
        {
            Fill(width, height, null);
        }
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Vector2 Size => new(Width, Height);

    public uint Id { get; } = Gl.Make(Gl.GenTextures);

    /// <summary>Lets shaders read it in that slot.</summary>
    public void Bind(int slot)
    {
        Gl.ActiveTexture(GlName.Texture0 + (uint)slot);
        Gl.BindTexture(GlName.Texture2D, Id);
    }

    /// <summary>Takes a whole picture, of any size.</summary>
    public void Fill<T>(int width, int height, ReadOnlySpan<T> pixels)
        where T : unmanaged
    {
        fixed (T* first = pixels)
        {
            Fill(width, height, first);
        }
    }

    /// <summary>Takes a part of a picture for which it has room already.</summary>
    public void Fill<T>(SKRectI part, ReadOnlySpan<T> pixels)
        where T : unmanaged
    {
        Bind(0);

        fixed (T* first = pixels)
        {
            Gl.TexSubImage2D(
                GlName.Texture2D, 0, part.Left, part.Top, part.Width, part.Height, kind.Channels, kind.Numbers, first);
        }
    }

    /// <param name="rowLength">Pixels from the start of one row to the start of the next.</param>
    public void Fill(int width, int height, void* pixels, int rowLength = 0)
    {
        Bind(0);
        Gl.PixelStorei(GlName.UnpackRowLength, rowLength);

        if (width == Width && height == Height)
        {
            Gl.TexSubImage2D(GlName.Texture2D, 0, 0, 0, width, height, kind.Channels, kind.Numbers, pixels);
        }
        else
        {
            Gl.TexImage2D(
                GlName.Texture2D, 0, (int)kind.Format, width, height, 0, kind.Channels, kind.Numbers, pixels);
            Width = width;
            Height = height;
        }

        Gl.PixelStorei(GlName.UnpackRowLength, 0);

        if (kind.HasSmallerCopies)
        {
            Gl.GenerateMipmap(GlName.Texture2D);
        }
    }

    public void Dispose() => Gl.Delete(Gl.DeleteTextures, Id);

    private static void Set(uint property, int value) => Gl.TexParameteri(GlName.Texture2D, property, value);
}

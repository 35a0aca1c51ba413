using SkiaSharp;

namespace Render.Card;

/// <summary>Something to draw into instead of the window.</summary>
internal sealed unsafe class Target : IDisposable
{
    private readonly uint id = Gl.Make(Gl.GenFramebuffers);
    private readonly uint colourBuffer;
    private readonly uint depthBuffer;

    /// <summary>Draws into textures.</summary>
    public Target(Texture? colour, Texture? depth)
    {
        Gl.BindFramebuffer(GlName.Framebuffer, id);

        if (colour != null)
        {
            Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.ColorAttachment, GlName.Texture2D, colour.Id, 0);
        }
        else
        {
            Gl.DrawBuffer(GlName.None);
            Gl.ReadBuffer(GlName.None);
        }

        if (depth != null)
        {
            Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.DepthAttachment, GlName.Texture2D, depth.Id, 0);
        }

        Width = (colour ?? depth)!.Width;
        Height = (colour ?? depth)!.Height;
    }

    /// <summary>Draws with smooth edges, or with none for 0 samples, to be copied into the window.</summary>
    public Target(int width, int height, int samples)
    {
        Gl.BindFramebuffer(GlName.Framebuffer, id);
        Width = width;
        Height = height;
        colourBuffer = Attach(GlName.ColorAttachment, GlName.Rgba8, samples);
        depthBuffer = Attach(GlName.DepthAttachment, GlName.Depth24, samples);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Draws into the window from now on.</summary>
    public static void UseWindow(int width, int height)
    {
        Gl.BindFramebuffer(GlName.Framebuffer, 0);
        Gl.Viewport(0, 0, width, height);
    }

    public static SKBitmap ReadWindow(int width, int height)
    {
        var upsideDown = new byte[width * height * 4];
        Gl.BindFramebuffer(GlName.Framebuffer, 0);

        fixed (byte* pixels = upsideDown)
        {
            Gl.ReadPixels(0, 0, width, height, GlName.Rgba, GlName.UnsignedByte, pixels);
        }

        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));

        for (var row = 0; row < height; row++)
        {
            var from = upsideDown.AsSpan((height - 1 - row) * width * 4, width * 4);
            from.CopyTo(picture.GetPixelSpan()[(row * width * 4)..]);
        }

        return picture;
    }

    /// <summary>Draws in here from now on.</summary>
    public void Use()
    {
        Gl.BindFramebuffer(GlName.Framebuffer, id);
        Gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Shows what was drawn in the window, or hands it with its depth to another target.</summary>
    /// <param name="other">Where it goes; nowhere else is the window.</param>
    /// <param name="width">Of the window or the other target. Only what has no samples can be stretched.</param>
    /// <param name="height">The same.</param>
    public void CopyTo(Target? other, int width, int height)
    {
        Gl.BindFramebuffer(GlName.ReadFramebuffer, id);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, other?.id ?? 0);
        Copy(GlName.ColorBuffer, (width, height) == (Width, Height) ? GlName.Nearest : GlName.Linear);

        if (other != null)
        {
            Copy(GlName.DepthBuffer, GlName.Nearest);
        }

        void Copy(uint what, int filter) =>
            Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, what, (uint)filter);
    }

    /// <summary>Hands a part of what was drawn, with its depth, to the same place of another target.</summary>
    public void CopyTo(Target other, SKRectI part)
    {
        Gl.BindFramebuffer(GlName.ReadFramebuffer, id);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, other.id);
        Gl.Disable(GlName.ScissorTest);
        var (left, bottom, right, top) = (part.Left, part.Top, part.Right, part.Bottom);
        const uint everything = GlName.ColorBuffer | GlName.DepthBuffer;
        Gl.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, everything, (uint)GlName.Nearest);
    }

    /// <summary>Takes what the window shows, in the size of this target.</summary>
    public void CopyFromWindow(int width, int height)
    {
        Gl.BindFramebuffer(GlName.ReadFramebuffer, 0);
        Gl.BindFramebuffer(GlName.DrawFramebuffer, id);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, Width, Height, GlName.ColorBuffer, (uint)GlName.Linear);
    }

    public void Dispose()
    {
        Gl.Delete(Gl.DeleteFramebuffers, id);
        Gl.Delete(Gl.DeleteRenderbuffers, colourBuffer);
        Gl.Delete(Gl.DeleteRenderbuffers, depthBuffer);
    }

    private uint Attach(uint place, uint format, int samples)
    {
        var made = Gl.Make(Gl.GenRenderbuffers);
        Gl.BindRenderbuffer(GlName.Renderbuffer, made);
        Gl.RenderbufferStorageMultisample(GlName.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(GlName.Framebuffer, place, GlName.Renderbuffer, made);
        return made;
    }
}

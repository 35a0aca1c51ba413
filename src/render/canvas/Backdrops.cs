using System.Numerics;
using Engine.Canvas;
using Engine.Picture;
using Render.Card;

namespace Render.Canvas;

/// <summary>
/// What lies behind windows, out of focus. Each is taken when its quad appears or changes its place, and kept until
/// that is gone.
/// </summary>
internal sealed class Backdrops : IDisposable
{
    /// <summary>A blurred picture needs few pixels.</summary>
    private const int Shrink = 4;

    private readonly List<Backdrop> backdrops = [];
    private readonly Shader blur = new("whole", "blur");
    private readonly Whole whole = new();

    /// <summary>Whether what lies behind the quad was taken already.</summary>
    /// <param name="number">How many blurred quads lie behind it.</param>
    /// <param name="quad">Where it is blurred.</param>
    /// <param name="screen">The window.</param>
    public bool Has(int number, in Quad quad, Screen screen) =>
        number < backdrops.Count && backdrops[number].Matrix == quad.Matrix && backdrops[number].Screen == screen.Size;

    /// <summary>Gives what lay behind the quad.</summary>
    public Texture Get(int number, in Quad quad, Screen screen)
    {
        // Those before it are not there yet if something hides them since they appeared.
        while (backdrops.Count <= number)
        {
            backdrops.Add(new Backdrop());
        }

        var backdrop = backdrops[number];

        if (!Has(number, quad, screen))
        {
            backdrop.Matrix = quad.Matrix;
            backdrop.Screen = screen.Size;
            Take(backdrop, screen);
        }

        return backdrop.Picture!;
    }

    /// <summary>Forgets those whose quads are gone.</summary>
    /// <param name="count">How many blurred quads there are.</param>
    public void Forget(int count)
    {
        while (backdrops.Count > count)
        {
            backdrops[^1].Picture?.Dispose();
            backdrops.RemoveAt(backdrops.Count - 1);
        }
    }

    public void Dispose()
    {
        Forget(0);
        blur.Dispose();
        whole.Dispose();
    }

    private void Take(Backdrop backdrop, Screen screen)
    {
        var (width, height) = (Math.Max(1, screen.Width / Shrink), Math.Max(1, screen.Height / Shrink));
        backdrop.Picture?.Dispose();
        backdrop.Picture = new Texture(TextureKind.Colour, width, height);
        using var half = new Texture(TextureKind.Colour, width, height);
        using var first = new Target(backdrop.Picture, null);
        using var second = new Target(half, null);
        Rules.Flat(Joining.Replace);
        first.CopyFromWindow(screen.Width, screen.Height);
        Smear(backdrop.Picture, second, new Vector2(1f / width, 0));
        Smear(half, first, new Vector2(0, 1f / height));
        Target.UseWindow(screen.Width, screen.Height);
    }

    private void Smear(Texture from, Target to, Vector2 step)
    {
        to.Use();
        from.Bind(0);
        blur.Set("pixel", new Vector4(step, 0, 0));
        whole.Draw();
    }

    private sealed class Backdrop
    {
        public Matrix3x2 Matrix { get; set; }

        public Vector2 Screen { get; set; }

        public Texture? Picture { get; set; }
    }
}

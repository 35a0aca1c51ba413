using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Shows the finished picture of the world in the way that an effect wants it.</summary>
internal sealed class EffectPainter : IDisposable
{
    private readonly Shelf<string, Shader> shaders = new(static way => WorldShader.Make("whole", $"effects/{way}"));
    private readonly Whole whole = new();
    private Texture? colour;
    private Texture? depth;
    private Target? target;

    /// <summary>Where the world is drawn first.</summary>
    public Target Begin(int width, int height)
    {
        if (target?.Width != width || target.Height != height)
        {
            Forget();
            colour = new Texture(TextureKind.Colour, width, height);
            depth = new Texture(TextureKind.Depth, width, height);
            target = new Target(colour, depth);
        }

        return target;
    }

    /// <summary>Draws it into the window.</summary>
    public void End(Material effect)
    {
        var shader = shaders.Get(effect.Way);

        foreach (var (name, value) in effect.Values)
        {
            shader.Set(name, value);
        }

        Target.UseWindow(target!.Width, target.Height);
        Rules.Flat(Joining.Replace);
        colour!.Bind(WorldShader.Picture);
        depth!.Bind(WorldShader.Depths);
        shader.Use();
        whole.Draw();
    }

    public void Dispose()
    {
        Forget();
        whole.Dispose();
        shaders.Dispose();
    }

    private void Forget()
    {
        target?.Dispose();
        colour?.Dispose();
        depth?.Dispose();
    }
}

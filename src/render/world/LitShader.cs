using Render.Card;

namespace Render.World;

/// <summary>Paints the world, and more quickly as long as only a few lamps shine.</summary>
/// <param name="traits">What else the shader has to know.</param>
internal sealed class LitShader(params string[] traits) : IDisposable
{
    private readonly Shader few = WorldShader.Make("world", "world", traits);
    private Shader? many;

    public void Use(in Frame frame)
    {
        var shader = frame.HasManyLamps ? many ??= WorldShader.Make("world", "world", [.. traits, Trait.Lamps]) : few;
        shader.Use();
    }

    public void Dispose()
    {
        few.Dispose();
        many?.Dispose();
    }
}

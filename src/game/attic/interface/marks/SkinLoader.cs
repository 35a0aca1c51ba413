using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Dresses the parts of a figure from one atlas.</summary>
public sealed class SkinLoader(string atlas, params IReadOnlyList<SkinLoader.SkinPart> parts) : Component
{
    public void Redraw()
    {
        foreach (var part in parts)
        {
            AtlasManager.Assign(part.Renderer, atlas, part.Key);
        }
    }

    /// <param name="Key">The name of its sprite.</param>
    /// <param name="Renderer">What shows it.</param>
    public sealed record SkinPart(string Key, Image Renderer);
}

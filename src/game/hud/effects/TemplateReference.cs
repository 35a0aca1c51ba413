using Engine.Assets;

namespace Shaftwell.Hud;

/// <summary>Effects by name, ready to be made.</summary>
public sealed class TemplateReference(params IReadOnlyList<TemplateReference.Reference> template) : Component
{
    public Reference? Find(string key) => template.FirstOrDefault(reference => reference.Key == key);

    /// <param name="Key">Its name.</param>
    /// <param name="Spawn">Whether it just flies to its target; otherwise it knows itself what to do.</param>
    /// <param name="Skin">What one sees.</param>
    public sealed record Reference(string Key, bool Spawn, Template Skin);
}

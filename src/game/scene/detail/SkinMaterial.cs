using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What all variants of a model are made of, whichever is shown.</summary>
public sealed class SkinMaterial : Component
{
    public Material? Material { get; set; }
}

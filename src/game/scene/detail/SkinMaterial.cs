using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// What all variants of a model are made of, whichever is shown. No model of the game has one: each variant keeps its own.
/// </summary>
public sealed class SkinMaterial : Component
{
    public Material? Material { get; set; }
}

using Engine.Assets;

namespace Shaftwell.Scene;

/// <summary>The models of something that changes stage by stage, or the only one of something that doesn't.</summary>
public sealed record AssetReferencePack(params IReadOnlyList<Template> AssetReferences) : ISkinPackAsset
{
    public IReadOnlyList<Template> GetPack() => AssetReferences;
}

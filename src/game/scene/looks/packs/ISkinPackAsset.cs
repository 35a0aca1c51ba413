using Engine.Assets;

namespace Shaftwell.Scene;

/// <summary>Something of the site that can have other looks.</summary>
public interface ISkinPackAsset
{
    /// <summary>All of its models, always in the same order.</summary>
    IReadOnlyList<Template> GetPack();
}

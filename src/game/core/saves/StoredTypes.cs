using Engine.Storage;

namespace Shaftwell.Core;

/// <summary>The classes that a saved file may name. Nothing else is ever made from a file.</summary>
public static class StoredTypes
{
    public static TypedJson Json { get; } = new();
}

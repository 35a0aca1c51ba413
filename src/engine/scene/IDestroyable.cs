using System.Diagnostics.CodeAnalysis;

namespace Engine.Scene;

/// <summary>Something that can leave the game while others still hold it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class DestroyableExtensions
{
    /// <summary>Whether there is such a thing and it has not been destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };
}

using System.Diagnostics.CodeAnalysis;
using Engine.Log;

namespace Wicker.Services;

/// <summary>Gives every value that can be tuned, by its key.</summary>
public interface IRemoteConfig
{
    /// <summary>Sets what a key answers.</summary>
    /// <param name="key">The name of the value.</param>
    /// <param name="value">A text, a number or the text of a document.</param>
    /// <param name="hardCode">Lets no later value take its place; a key can be set so only once.</param>
    void SetDefault(string key, object value, bool hardCode = false);

    /// <summary>The value, or the type's default when there is none. Fails when it cannot be such a type.</summary>
    T? Get<T>(string key);

    /// <summary>The value if there is one that can be such a type; a failure is logged.</summary>
    bool TryGet<T>(string key, [NotNullWhen(true)] out T? value);

    /// <summary>A document that comes with the game. Without it something is missing, and the log says why.</summary>
    bool TryGetDocument<T>(string key, [NotNullWhen(true)] out T? document)
    {
        if (TryGet(key, out document))
        {
            return true;
        }

        Journal.Warning($"There is no document \"{key}\" that can be read.");
        return false;
    }

    /// <summary>Hands such a document to whoever needs it. Without one he keeps what he has.</summary>
    void ReadDocument<T>(string key, Action<T> take)
    {
        if (TryGetDocument<T>(key, out var document))
        {
            take(document);
        }
    }

    /// <summary>A document without which the game cannot start.</summary>
    T Require<T>(string key)
        where T : class =>
        Get<T>(key) ?? throw new InvalidDataException($"There is no document \"{key}\" that can be read.");
}

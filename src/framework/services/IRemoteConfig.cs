using System.Diagnostics.CodeAnalysis;

namespace Wicker.Services;

/// <summary>Gives every value that can be tuned, by its key.</summary>
public interface IRemoteConfig
{
    /// <summary>Whether values from outside have arrived.</summary>
    bool Fetched { get; }

    /// <summary>Sets what a key answers unless a value from outside stands above it.</summary>
    /// <param name="key">The name of the value.</param>
    /// <param name="value">A text, a number or the text of a document.</param>
    /// <param name="hardCode">Lets nothing stand above it; a key can be set so only once.</param>
    void SetDefault(string key, object value, bool hardCode = false);

    /// <summary>Begins to use the values from outside.</summary>
    void Fetch(Action<bool>? callback);

    /// <summary>The value, or the type's default when there is none. Fails when it cannot be such a type.</summary>
    T? Get<T>(string key);

    /// <summary>The value if there is one that can be such a type; a failure is logged.</summary>
    bool TryGet<T>(string key, [NotNullWhen(true)] out T? value);
}

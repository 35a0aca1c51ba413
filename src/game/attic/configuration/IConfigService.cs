namespace Shaftwell.Attic;

/// <summary>An older way to values that can be tuned from outside.</summary>
public interface IConfigService
{
    /// <summary>Gives the value of a key, or an empty one. False means that there are no values of such a type.</summary>
    bool TryGetValue<T>(string key, out T? value);

    bool IsInit();

    /// <summary>Gets the newest values.</summary>
    Task Fetch();
}

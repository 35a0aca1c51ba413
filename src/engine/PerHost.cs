namespace Engine;

/// <summary>
/// A value that would be a static field if only one game ran in the process.
/// Declare it as a static read-only field; each host sees its own value.
/// </summary>
public sealed class PerHost<T>(Func<T> create)
{
    public T Value
    {
        get => Host.Current.Shared(this, create);
        set => Host.Current.Share(this, value);
    }
}

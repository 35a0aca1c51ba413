namespace Engine.Time;

/// <summary>Does the work at once, so that a run can be repeated exactly.</summary>
public sealed class InlineBackground : IBackground
{
    public Task<T> Run<T>(Func<T> work)
    {
        try
        {
            return Task.FromResult(work());
        }
        catch (Exception exception)
        {
            return Task.FromException<T>(exception);
        }
    }
}

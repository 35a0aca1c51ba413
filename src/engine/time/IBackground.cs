namespace Engine.Time;

/// <summary>Runs work that would hold up a frame.</summary>
public interface IBackground
{
    /// <summary>Starts the work; awaiting the result on the main thread goes on there.</summary>
    Task<T> Run<T>(Func<T> work);
}

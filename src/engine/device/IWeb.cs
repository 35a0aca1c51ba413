namespace Engine.Device;

/// <summary>Reads small answers from services on the web.</summary>
public interface IWeb
{
    /// <summary>Awaited on the main thread it goes on there.</summary>
    /// <exception cref="HttpRequestException">There is no such answer, or it is too long.</exception>
    Task<string> Read(Uri address);
}

/// <summary>For games that are alone in the world.</summary>
public sealed class NoWeb : IWeb
{
    public Task<string> Read(Uri address) =>
        Task.FromException<string>(new HttpRequestException("There is no web here."));
}

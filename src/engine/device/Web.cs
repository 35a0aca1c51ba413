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

/// <summary>The real one, which never keeps anybody waiting for long.</summary>
public sealed class DesktopWeb : IWeb
{
    private const int LongestAnswer = 64 * 1024;

    private static readonly HttpClient Client = new()
    {
        Timeout = TimeSpan.FromSeconds(20), MaxResponseContentBufferSize = LongestAnswer,
    };

    public async Task<string> Read(Uri address)
    {
        try
        {
            return await Client.GetStringAsync(address);
        }
        catch (TaskCanceledException exception)
        {
            throw new HttpRequestException("There was no answer in time.", exception);
        }
    }
}

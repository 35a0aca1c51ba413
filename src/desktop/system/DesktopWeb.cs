using Engine.Device;

namespace Shaftwell.Desktop;

/// <summary>The real web, which never keeps anybody waiting for long.</summary>
internal sealed class DesktopWeb : IWeb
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

using System.Net;
using System.Text;

namespace Shaftwell.Attic;

/// <summary>Sends the kit's requests. Whatever goes wrong is part of the answer.</summary>
public sealed class CPWeb(HttpMessageHandler transport)
{
    private const int LargestAnswer = 64 * 1024 * 1024;

    private readonly HttpClient client = new(transport) { MaxResponseContentBufferSize = LargestAnswer };

    public static bool IsAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <param name="address">Where to ask.</param>
    /// <param name="lastDownload">The date of what is here already: if nothing is newer, the answer has no body.</param>
    public Task<Answer> Get(string address, string? lastDownload = null) =>
        Send(HttpMethod.Get, address, null, lastDownload);

    public Task<Answer> Post(string address, HttpContent form) => Send(HttpMethod.Post, address, form, null);

    private async Task<Answer> Send(HttpMethod method, string address, HttpContent? content, string? lastDownload)
    {
        if (!IsAddress(address))
        {
            return new Answer(0, $"\"{address}\" is no address of the web");
        }

        try
        {
            using var request = new HttpRequestMessage(method, address) { Content = content };

            if (lastDownload != null)
            {
                request.Headers.TryAddWithoutValidation("If-Modified-Since", lastDownload);
            }

            using var response = await client.SendAsync(request);
            var isGood = response.IsSuccessStatusCode || response.StatusCode == HttpStatusCode.NotModified;
            return new Answer((int)response.StatusCode, isGood ? "" : $"{response.ReasonPhrase}")
            {
                HasFailed = !isGood,
                Body = await response.Content.ReadAsByteArrayAsync(),
                Type = response.Content.Headers.ContentType?.MediaType ?? "",
                LastModified = response.Content.Headers.LastModified?.ToString("r") ?? "",
            };
        }
        catch (Exception exception) when (exception is HttpRequestException or TaskCanceledException)
        {
            return new Answer(0, exception.Message);
        }
    }

    /// <param name="Status">0 if there was no answer at all.</param>
    /// <param name="Error">What went wrong, in words.</param>
    public sealed record Answer(int Status, string Error)
    {
        public bool HasFailed { get; init; } = true;

        public bool IsUnchanged => Status == (int)HttpStatusCode.NotModified;

        public byte[] Body { get; init; } = [];

        public string Text => Encoding.UTF8.GetString(Body);

        /// <summary>Such as "image/png", if the server said so.</summary>
        public string Type { get; init; } = "";

        public string LastModified { get; init; } = "";
    }
}

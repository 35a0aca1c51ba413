using System.Net;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;

namespace GameTests.Attic;

/// <summary>The campaign server and everything else that the kit asks, without a network.</summary>
internal sealed class CampaignServer : HttpMessageHandler
{
    public static readonly DateTimeOffset FilmDate = new(2027, 1, 3, 10, 0, 0, TimeSpan.Zero);

    /// <summary>What was asked, such as "GET /film.webp", with the form or the date that came with it.</summary>
    public List<string> Requests { get; } = [];

    public JsonObject Campaign { get; set; } = [];

    /// <summary>How many requests for files fail from now on.</summary>
    public int Failures { get; set; }

    public string FileType { get; set; } = "image/webp";

    public static JsonObject CampaignOf(params JsonNode[] ads) => new()
    {
        ["results"] = new JsonObject
        {
            ["version_min"] = 2, ["capping_duration"] = 48, ["cache_duration"] = 24, ["ads"] = new JsonArray(ads),
        },
    };

    public static JsonObject Ad(
        int id, int priority = 1, int capping = 2, string format = "square", string file = "film.webp") => new()
    {
        ["id"] = id,
        ["app_id"] = "harbour",
        ["version_min"] = 2,
        ["format"] = format,
        ["capping"] = capping,
        ["priority"] = priority,
        ["media"] = new JsonObject
        {
            ["asset_type"] = "video",
            ["asset_url"] = $"https://media.example/{file}",
            ["title"] = $"Film {id}",
            ["app_name"] = "Harbour",
            ["call_to_action"] = "Play",
            ["urgent_stamp"] = "true",
        },
        ["placement"] = new JsonObject
        {
            ["app_start"] = new JsonObject
            {
                ["impression_link"] = $"https://count.example/seen/{id}",
                ["click_link"] = $"https://count.example/click/{id}",
            },
        },
    };

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var form = request.Content == null ? "" : await request.Content.ReadAsStringAsync(stop);
        var since = request.Headers.IfModifiedSince;
        Requests.Add($"{request.Method} {request.RequestUri!.AbsolutePath} {form}{since:r}".TrimEnd());

        if (request.Method == HttpMethod.Post)
        {
            return new HttpResponseMessage { Content = new StringContent(Campaign.ToJsonString()) };
        }

        if (since == null)
        {
            return new HttpResponseMessage();
        }

        if (Failures > 0)
        {
            Failures--;
            return new HttpResponseMessage(HttpStatusCode.ServiceUnavailable);
        }

        return since >= FilmDate ? new HttpResponseMessage(HttpStatusCode.NotModified) : Film();
    }

    private HttpResponseMessage Film() => new()
    {
        Content = new ByteArrayContent(Encoding.UTF8.GetBytes("film"))
        {
            Headers = { LastModified = FilmDate, ContentType = new MediaTypeHeaderValue(FileType) },
        },
    };
}

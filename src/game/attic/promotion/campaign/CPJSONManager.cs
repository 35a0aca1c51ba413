/*
 * Decides at SetAppId whether the saved document still serves or a new one must be requested.
 * LoadSavedData and SetServer must come before that call, as the decision uses what they left.
 * Both ways end in LoadedJSON, which fills the properties and raises JSONLoaded. An undefined
 * server, a failed request or an unreadable answer raises JSONFailedLoading instead and leaves the
 * properties as they were; nothing here tries again until SetAppId is called anew.
 */
namespace Shaftwell.Attic;

/// <summary>Gets the campaign: the document of the last run as long as it is good, else a new one from the server.</summary>
public sealed class CPJSONManager(CPWeb web, string PROD_URL, string PREPROD_URL) : Component
{
    private const string CONTENT_URL = "/api/v1/campaigns/placements";

    private CPSaveData? saved;
    private REQUEST_SERVER server = REQUEST_SERVER.PROD;

    public Event JSONLoaded { get; } = new();

    public Event JSONFailedLoading { get; } = new();

    public int AppId { get; private set; }

    /// <summary>The text of the document in use.</summary>
    public string JSONSource { get; private set; } = "";

    public CPJSON? JSONContent { get; private set; }

    public string JSONRetrievalDate { get; private set; } = "";

    private string REQUEST_URL => DESIRED_URL + CONTENT_URL;

    private string DESIRED_URL => server switch
    {
        REQUEST_SERVER.PROD => PROD_URL,
        REQUEST_SERVER.PREPROD => PREPROD_URL,
        _ => "",
    };

    public void LoadSavedData(CPSaveData? record) => saved = record;

    /// <summary>
    /// This fetches nothing: the document in use stays until SetAppId is called.
    /// </summary>
    public void SetServer(REQUEST_SERVER target)
    {
        server = target;
        CPLog.Log($"Target server changed, new request url is {REQUEST_URL}");
    }

    /// <summary>Says for which game the ads are, and gets them.</summary>
    public void SetAppId(int appId)
    {
        AppId = appId;
        CPLog.Log($"AppId set to {appId} loading data for session...");
        // A good saved document raises JSONLoaded before this returns, so listeners must be there
        // already.
        JSONRefresh();
    }

    private void JSONRefresh()
    {
        if (server == REQUEST_SERVER.UNDEFINED)
        {
            CPLog.LogError("Target server : UNDEFINED, unable to initialize CPKit.");
            JSONFailedLoading.Raise();
            return;
        }

        CPLog.Log("Refreshing JSON");

        // The text is parsed before its age is judged, because the document itself says for how
        // many hours it holds.
        if (saved is { LastJSON.Length: > 0 }
            && CPJSONReader.TranslateJSON(saved.LastJSON) is { } content
            && IsGood(saved, content))
        {
            CPLog.Log("Cached JSON will be used");
            // The saved date goes along, not the current one, so that using a document again does
            // not make it younger.
            LoadedJSON(saved.LastJSON, content, saved.LastJSONSavedDate);
            return;
        }

        CPLog.Log("JSON needs to be downloaded");
        StartRoutine(Download());
    }

    /// <summary>
    /// A record for game 5 from PROD is refused when game 6 or PREPROD is asked for, however new it
    /// is.
    /// </summary>
    private bool IsGood(CPSaveData record, CPJSON content) =>
        !CPConfigManager.CheckJSONRefresh(record.LastJSONSavedDate, content.CacheDuration)
        && record.JSONAppId == AppId
        && record.JSONEnvironment == server.ToString();

    private IEnumerator<Wait> Download()
    {
        var request = web.Post(REQUEST_URL, GetStandardForm());
        yield return Wait.Until(() => request.IsCompleted);
        var answer = request.Result;

        if (answer.HasFailed)
        {
            CPLog.LogError($"JSON Request failed : {answer.Status} - {answer.Error}");
            JSONFailedLoading.Raise();
        }
        else
        {
            ParseDownloaded(answer.Text);
        }
    }

    private FormUrlEncodedContent GetStandardForm()
    {
        CPLog.Log($"Preparing WWW request with infos : GameId={AppId}");
        return new FormUrlEncodedContent([new("gameId", $"{AppId}")]);
    }

    private void ParseDownloaded(string text)
    {
        CPLog.Log($"JSON Source : {text}");

        if (CPJSONReader.TranslateJSON(text) is { } content)
        {
            LoadedJSON(text, content, CPDateHandler.CurrentDate);
        }
        else
        {
            JSONFailedLoading.Raise();
        }
    }

    /// <summary>
    /// The three are set before the event, so that a listener finds text, content and date of the
    /// same document.
    /// </summary>
    private void LoadedJSON(string text, CPJSON content, string date)
    {
        (JSONSource, JSONContent, JSONRetrievalDate) = (text, content, date);
        JSONLoaded.Raise();
    }
}

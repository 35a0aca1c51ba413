namespace Shaftwell.Attic;

/// <summary>The kit's object in the scene: those who work over many frames, and who tells when the player leaves.</summary>
public sealed class CPKit : SceneObject
{
    /// <param name="PROD_URL">The address of the campaign server, without a path.</param>
    /// <param name="PREPROD_URL">The same for campaigns that are tried out.</param>
    /// <param name="transport">What stands for the network.</param>
    public CPKit(string PROD_URL, string PREPROD_URL, HttpMessageHandler? transport = null)
        : base("CPKit")
    {
        var web = new CPWeb(transport ?? new SocketsHttpHandler());
        Files = new CPFileManager(new CPWeb(transport ?? new SocketsHttpHandler { MaxAutomaticRedirections = 1 }));
        Ads = new CPAdsManager(web);
        JSON = new CPJSONManager(web, PROD_URL, PREPROD_URL);
        Add(Files);
        Add(Ads);
        Add(JSON);
        Add(new Leaving(Left));
    }

    public CPFileManager Files { get; }

    public CPAdsManager Ads { get; }

    public CPJSONManager JSON { get; }

    /// <summary>The player looks away or quits: what is not kept now may be lost.</summary>
    public Event Left { get; } = new();

    private sealed class Leaving(Event left) : Component, IPauseHandler, IQuitHandler
    {
        public void PauseChanged(bool paused)
        {
            if (paused)
            {
                left.Raise();
            }
        }

        public void Quitting()
        {
            Journal.Info("CPKitInit -> onApplicationQuit()");
            left.Raise();
        }
    }
}

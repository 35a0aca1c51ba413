using Engine;
using Engine.Device;
using Engine.Log;
using Shaftwell.Attic;

namespace GameTests.Attic;

/// <summary>A game that shows ads for others, and writes down what it hears of them.</summary>
internal sealed class PromotedGame : IPublicCallbacks, IDisposable
{
    private readonly Host.Scope scope;
    private readonly NotedLinks links = new();

    /// <param name="server">What stands for the network; without it the real one is used.</param>
    /// <param name="folder">Where the game keeps its files.</param>
    /// <param name="hoursLater">How long after the first game of the test this one begins.</param>
    /// <param name="address">The campaign server.</param>
    public PromotedGame(
        CampaignServer? server, string folder, double hoursLater = 0, string address = "https://prod.example")
    {
        Host = new Host(new HostOptions
        {
            DataFolder = folder,
            Links = links,
            StartUtc = new DateTime(2027, 1, 4, 9, 0, 0, DateTimeKind.Utc).AddHours(hoursLater),
        });
        Host.Logged += Lines.Add;
        scope = Host.Enter();
        Kit = new CrossPromotionKit(new CPKit(address, "https://preprod.example", server));
        Host.Scene.Add(Kit.Managers);
    }

    public Host Host { get; }

    public CrossPromotionKit Kit { get; }

    public List<LogLine> Lines { get; } = [];

    public List<string> Heard { get; } = [];

    public List<CPDisplayAsset> Assets { get; } = [];

    public List<string> Opened => links.Opened;

    public PromotedGame Begin(int appId = 12, REQUEST_SERVER server = REQUEST_SERVER.PROD)
    {
        Kit.InitializeCrossPromo(server, appId, this);
        Play(0.3);
        return this;
    }

    public void Play(double seconds)
    {
        for (var played = 0.0; played < seconds - 1e-6; played += 0.1)
        {
            Host.Step(0.1);
        }
    }

    /// <summary>Asks for a film at the start of the game, and tells which ad came.</summary>
    public string Ask(string placement = CPStandardPlacements.AppStart)
    {
        var before = Assets.Count;
        Kit.AskCreative(placement, CPAdFormat.square);
        Play(0.3);
        return Assets.Count > before ? ((CPDisplaySquare)Assets[^1]).VideoTitle : "";
    }

    public void CPKitInitialized() => Heard.Add("initialised");

    public void CPKitFailedInitialized() => Heard.Add("failed");

    public void InterstitialReady() => Heard.Add("interstitial ready");

    public void SquareVideoReady() => Heard.Add("square ready");

    public void NativeAdReady() => Heard.Add("native ready");

    public void InterstitialStart() => Heard.Add("interstitial starts");

    public void InterstitialShown() => Heard.Add("interstitial shown");

    public void SquareVideoReceived(CPDisplaySquare asset) => Assets.Add(asset);

    public void NativeAdReceived(CPDisplayNative asset) => Assets.Add(asset);

    public void InterstitialFailed(string placement) => Heard.Add($"no interstitial at {placement}");

    public void SquareVideoFailed(string placement) => Heard.Add($"no square at {placement}");

    public void NativeAdFailed(string placement) => Heard.Add($"no native at {placement}");

    public void Dispose()
    {
        Host.Dispose();
        scope.Dispose();
    }
}

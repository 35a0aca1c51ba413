using System.Text.Json.Nodes;
using Engine.Log;
using Shaftwell.Attic;
using static GameTests.Attic.CampaignServer;

namespace GameTests.Attic;

/// <summary>Ads for our own games, from the campaign's document to a click, against a server of the test.</summary>
public sealed class PromotionTests : RestartTests
{
    private const string Never = "Mon, 01 Jan 0001 00:00:00 GMT";

    private readonly CampaignServer server = new();

    public static TheoryData<string, int, Action<JsonObject>> Documents => new()
    {
        { "As agreed", 2, _ => { } },
        { "An ad for later kits", 1, results => results["ads"]![0]!["version_min"] = 3 },
        { "An ad of an unknown format", 2, results => results["ads"]![0]!["format"] = "hologram" },
        { "For later kits", -1, results => results["version_min"] = 3 },
        { "A text as a number", -1, results => results["ads"]![0]!["priority"] = "1" },
        { "Half a number", -1, results => results["capping_duration"] = 12.5 },
        { "No media", -1, results => results["ads"]![0]!.AsObject().Remove("media") },
        { "A text as media", -1, results => results["ads"]![0]!["media"] = "film" },
        { "No ads", -1, results => results.Remove("ads") },
        { "Nothing", -1, results => results.Clear() },
    };

    [Theory]
    [MemberData(nameof(Documents))]
    public void DocumentIsTakenOrRefusedAsAWhole(string name, int ads, Action<JsonObject> change)
    {
        server.Campaign = CampaignOf(Ad(1), Ad(2));
        change(server.Campaign["results"]!.AsObject());
        using var game = new PromotedGame(server, Folder).Begin();
        Assert.True((game.Kit.Managers.Ads.Campaign?.Ads.Count ?? -1) == ads, name);
        Assert.Equal(ads < 0 ? "failed" : "initialised", game.Heard[0]);
        Assert.Equal("POST /api/v1/campaigns/placements gameId=12", server.Requests[0]);
    }

    [Fact]
    public void PlaceThatIsNamedTwiceLeadsWhereItsLastEntrySays()
    {
        using var game = new PromotedGame(server, Folder);
        var campaign = CampaignOf(Ad(1)).ToJsonString();
        var twice = campaign.Replace("""placement":{""", """placement":{"app_start":{"click_link":"old"},""");
        var links = CPJSONReader.TranslateJSON(twice)!.Ads[0].Placements["app_start"];
        Assert.Equal("https://count.example/click/1", links.ClickLink);
    }

    [Fact]
    public void MostImportantAdsAreShownUntilTheyAreCapped()
    {
        server.Campaign = CampaignOf(Ad(1, priority: 2), Ad(2, capping: 0), Ad(3), Ad(4, format: "native"));
        using var game = new PromotedGame(server, Folder).Begin();

        // Once all are capped, they begin anew. One with a cap of 0 is never shown.
        Assert.Equal(
            ["Film 3", "Film 3", "Film 1", "Film 1", "Film 3", "Film 3", "Film 1"],
            Enumerable.Range(0, 7).Select(_ => game.Ask()));

        Assert.Equal("", game.Ask("game_end"));
        Assert.Equal("no square at game_end", game.Heard[^1]);
        Assert.Equal([1, 0, 2, 0], game.Kit.Managers.Ads.Campaign!.Ads.Select(ad => ad.DisplayNumber));
    }

    [Fact]
    public void EqualAdsTakeTurnsByChance()
    {
        server.Campaign = CampaignOf(Ad(1, capping: 999), Ad(2, capping: 999), Ad(3, priority: 2));
        using var game = new PromotedGame(server, Folder).Begin();
        var shown = Enumerable.Range(0, 200).Select(_ => game.Ask()).CountBy(film => film).ToDictionary();
        Assert.Equal(["Film 1", "Film 2"], shown.Keys.Order());
        Assert.All(shown.Values, times => Assert.InRange(times, 70, 130));
    }

    [Fact]
    public void NextRunKnowsWhatTheLastOneDid()
    {
        server.Campaign = CampaignOf(Ad(1), Ad(2, priority: 2));

        using (var game = new PromotedGame(server, Folder).Begin())
        {
            Assert.Equal(["Film 1", "Film 1"], [game.Ask(), game.Ask()]);
            game.Host.PutAside();
        }

        Assert.Equal($"GET /film.webp {Never}", server.Requests[1]);
        server.Requests.Clear();

        // The document is good for another minute, both films lie here, and the first ad is still capped.
        using (var game = new PromotedGame(server, Folder, hoursLater: 23.9).Begin())
        {
            Assert.Equal("Film 2", game.Ask());
            Assert.Equal([$"GET /film.webp {FilmDate:r}"], server.Requests.Distinct());
            game.Host.Quit();
        }

        server.Requests.Clear();

        foreach (var (later, appId, place) in new[]
        {
            (24.1, 12, REQUEST_SERVER.PROD), (1, 13, REQUEST_SERVER.PROD), (1, 12, REQUEST_SERVER.PREPROD),
        })
        {
            using var game = new PromotedGame(server, Folder, later).Begin(appId, place);
            Assert.Equal($"POST /api/v1/campaigns/placements gameId={appId}", server.Requests[0]);
            server.Requests.Clear();
        }

        // Two days after its first display, the first ad begins anew.
        using var last = new PromotedGame(server, Folder, hoursLater: 48.1).Begin();
        Assert.Equal(["Film 2", "Film 1"], [last.Ask(), last.Ask()]);
    }

    [Fact]
    public void LostDownloadIsTriedAgainAfterGrowingPauses()
    {
        server.Campaign = CampaignOf(Ad(1));
        server.Failures = 2;
        using var game = new PromotedGame(server, Folder).Begin();
        int Tries() => server.Requests.Count(request => request.StartsWith("GET", StringComparison.Ordinal));
        var tries = new List<int>();

        foreach (var seconds in (double[])[1.5, 0.5, 3.5, 0.7])
        {
            game.Play(seconds);
            tries.Add(Tries());
        }

        Assert.Equal([1, 2, 2, 3], tries);
        Assert.Equal(["initialised", "square ready"], game.Heard);
    }

    [Theory]
    [InlineData("films/film.webp", true)]
    [InlineData("..", false)]
    [InlineData("..\\..\\player.save", false)]
    [InlineData("CPData.save", false)]
    [InlineData("cpdata.save.new", false)]
    [InlineData("film.webp:stream", false)]
    [InlineData("", false)]
    public void FilesStayInTheirFolder(string name, bool isKept)
    {
        server.Campaign = CampaignOf(Ad(1, file: name));
        using var game = new PromotedGame(server, Folder).Begin();
        Assert.Equal(isKept, game.Kit.CreativeReady("app_start", CPAdFormat.square));
        Assert.Equal(
            isKept ? [".CPAssets/film.webp"] : [],
            Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Folder, file)).Except(["preferences.json", "saves.copy"]));
    }

    [Fact]
    public void PageOfAnOpenNetworkIsNoFilm()
    {
        server.Campaign = CampaignOf(Ad(1));
        server.FileType = "text/html";
        using var game = new PromotedGame(server, Folder).Begin();
        Assert.False(game.Kit.CreativeReady("app_start", CPAdFormat.square));
        server.FileType = "video/mp4";
        game.Play(2.5);
        Assert.True(game.Kit.CreativeReady("app_start", CPAdFormat.square));
    }

    [Fact]
    public void ViewTellsWhatWasSeenAndClicked()
    {
        var evil = Ad(2, priority: 2, capping: 1);
        evil["placement"]!["app_start"]!["click_link"] = "file:///bin/sh";
        server.Campaign = CampaignOf(Ad(1, capping: 1), evil);
        using var game = new PromotedGame(server, Folder).Begin();

        for (var i = 0; i < 2; i++)
        {
            game.Ask();
            game.Assets[i].TrackImpression();
            game.Assets[i].TrackClick();
        }

        Assert.Equal([$"https://count.example/click/1?remote_click_id={game.Host.Device.UniqueIdentifier}"], game.Opened);
        Assert.Equal(["GET /seen/1", "GET /seen/2"], server.Requests.Where(request => request.Contains("seen")));
    }

    [Fact]
    public void InterstitialNeverTrapsThePlayer()
    {
        server.Campaign = CampaignOf(Ad(1, format: "interstitial", file: "full.webp"));
        using var game = new PromotedGame(server, Folder).Begin();
        var file = Path.Combine(Folder, ".CPAssets", "full.webp");
        game.Kit.AskCreative("app_start", CPAdFormat.interstitial);
        game.Play(0.2);

        // What the server sent is no film at all.
        Assert.Empty(game.Host.Scene.Roots.OfType<InterDisplayer>());

        File.Copy(Path.Combine(game.Host.ResourceFolder, "sprites", "places", "rank_unlock_ruby_mine.webp"), file, true);
        game.Kit.AskCreative("app_start", CPAdFormat.interstitial);
        game.Play(4.5);
        var view = game.Host.Scene.Roots.OfType<InterDisplayer>().Single();
        var close = view.Children.OfType<Shaftwell.Ui.CloseButton>().Single();
        Assert.False(close.Active);
        game.Play(0.8);
        Assert.True(close.Active);
        close.Control.Click();
        Assert.True(view.IsDestroyed);
        Assert.Single(server.Requests, "GET /seen/1");
    }

    [Fact]
    public void HostThatSaysNothingUsefulGetsNothing()
    {
        using var game = new PromotedGame(server, Folder).Begin(-5, REQUEST_SERVER.UNDEFINED);
        Assert.Equal((-1, REQUEST_SERVER.PREPROD), (game.Kit.AppId, game.Kit.TargetServer));
        Assert.Contains("Appid is not correct", Assert.Single(game.Lines, line => line.Level == LogLevel.Error).Text);
        game.Host.Quit();
        Assert.Empty(server.Requests);
        Assert.False(Directory.Exists(PathOf(".CPAssets")));
    }
}

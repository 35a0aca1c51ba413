using System.Net;
using System.Net.Sockets;
using System.Text;
using Shaftwell.Attic;
using static GameTests.Attic.CampaignServer;

namespace GameTests.Attic;

/// <summary>The same through a real connection, to a server on this machine.</summary>
public sealed class PromotionNetworkTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("promotion").FullName;
    private readonly HttpListener listener = new();
    private readonly string address = $"http://localhost:{FreePort()}";

    [Theory]
    [InlineData("film.webp", true)]
    [InlineData("once/film.webp", true)]
    [InlineData("twice/film.webp", false)]
    public void FilmMayHaveMovedOnce(string file, bool isFound)
    {
        listener.Prefixes.Add(address + "/");
        listener.Start();
        _ = Serve(file);
        using var game = new PromotedGame(null, folder, address: address).Begin();
        var deadline = DateTime.UtcNow.AddSeconds(20);

        while (!game.Heard.Contains("square ready")
            && !game.Lines.Exists(line => line.Text.Contains("Download request failed")))
        {
            Assert.True(DateTime.UtcNow < deadline, "Nothing came");
            Thread.Sleep(5);
            game.Host.Step(0.01);
        }

        Assert.Equal(isFound, game.Kit.CreativeReady("app_start", CPAdFormat.square));
    }

    public void Dispose()
    {
        listener.Close();
        Directory.Delete(folder, true);
    }

    private static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    private async Task Serve(string file)
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            var (path, response) = (context.Request.Url!.AbsolutePath, context.Response);

            if (path.Contains("ce/"))
            {
                response.Redirect(address + (path.Contains("twice") ? "/once/film.webp" : "/film.webp"));
            }
            else if (context.Request.HttpMethod == "POST")
            {
                var ad = Ad(1);
                ad["media"]!["asset_url"] = $"{address}/{file}";
                response.OutputStream.Write(Encoding.UTF8.GetBytes(CampaignOf(ad).ToJsonString()));
            }
            else
            {
                response.ContentType = "video/webm";
                response.OutputStream.Write("film"u8);
            }

            response.Close();
        }
    }
}

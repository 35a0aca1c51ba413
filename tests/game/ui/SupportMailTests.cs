using Engine.Device;
using EngineTests;
using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed class SupportMailTests : IDisposable
{
    private readonly NotedLinks links = new();
    private readonly TestHost test;
    private readonly MailSupportModel model;
    private readonly List<bool> states = [];
    private readonly OpenWindowSignal openWindow = new();
    private readonly List<Type?> windows = [];
    private bool isOnline = true;

    public SupportMailTests()
    {
        test = new TestHost(folder => new() { DataFolder = folder, Links = links, IsOnline = () => isOnline });
        model = new MailSupportModel { Mail = "help+mine&all@example.org" };
        model.MessageSent.Add(states.Add);
        openWindow.Add(request => windows.Add(request.Type));
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void MailSaysWhoWritesAndNothingInItCanAddToIt()
    {
        Ask();

        var mail = new Uri(Assert.Single(links.Opened));
        Assert.Equal("mailto", mail.Scheme);
        Assert.StartsWith("mailto:help%2Bmine%26all@example.org?", mail.AbsoluteUri);
        var parts = mail.Query[1..].Split('&').Select(part => part.Split('=')).ToDictionary(
            part => part[0], part => Uri.UnescapeDataString(part[1]));
        Assert.Equal(["body", "subject"], parts.Keys.Order());
        Assert.Equal("Shaftwell Co. Support Request", parts["subject"]);
        Assert.Contains($"\r\nUser ID: {model.FittedDeviceId}\r\nPlatform: ", parts["body"]);
        Assert.Equal(27, model.FittedDeviceId.Length);
        Assert.Equal([false], states);
    }

    [Fact]
    public void NewestReportWithAllSavesStaysOnTheMachine()
    {
        var folder = test.Host.DataFolder;
        File.WriteAllText(Path.Combine(folder, "game.data"), "old");
        File.WriteAllText(Path.Combine(folder, "tiers.data"), "tiers");
        File.WriteAllText(Path.Combine(folder, "notes.txt"), "private");
        Ask();
        File.WriteAllText(Path.Combine(folder, "game.data"), "new");
        Ask();

        var report = Path.Combine(folder, "UserReport");
        Assert.Equal(["game.data", "report.json", "tiers.data"], Directory.GetFiles(report).Select(Path.GetFileName).Order());
        Assert.Equal("new", File.ReadAllText(Path.Combine(report, "game.data")));
        Assert.Contains(model.DefaultDeviceId, File.ReadAllText(Path.Combine(report, "report.json")));
    }

    [Fact]
    public void WithoutNetworkThePlayerIsToldSoAndTheButtonComesBack()
    {
        isOnline = false;
        Ask();
        Assert.Empty(links.Opened);
        Assert.Equal([typeof(AlertView)], windows);
        Assert.Equal([false], states);
    }

    [Fact]
    public void ThePlayerIsThankedOrWithoutMailProgramGivenTheAddress()
    {
        Ask();
        links.IsTaken = Task.FromResult(false);
        Ask();
        Assert.Equal([typeof(ReportResultView), typeof(MailAddressView)], windows);
    }

    /// <summary>Else the player taps again meanwhile, and has two of them.</summary>
    [Fact]
    public void ButtonComesBackWithTheMail()
    {
        var program = new TaskCompletionSource<bool>();
        links.IsTaken = program.Task;
        Ask();
        Assert.Empty(states);
        program.SetResult(true);
        test.Step();
        Assert.Equal([false], states);
    }

    private void Ask() =>
        new SubmitMailSupportCommand(model, new MailSupportService(), new UserReportModel(), openWindow).Execute();
}

using System.Runtime.ExceptionServices;
using Engine;
using Gallery;
using Xunit.Sdk;

namespace GameTests;

/// <summary>Keeps what was to be seen of a game when its test failed.</summary>
internal sealed class FailurePicture : IDisposable
{
    private readonly Host host;
    private bool isTaken;

    public FailurePicture(Host host)
    {
        this.host = host;
        AppDomain.CurrentDomain.FirstChanceException += Look;
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.FirstChanceException -= Look;

        // Not every failure is that of an assertion.
        if (TestContext.Current.TestState?.Result == TestResult.Failed)
        {
            Take();
        }
    }

    /// <summary>Runs where an exception is thrown, before it ends anything.</summary>
    private void Look(object? sender, FirstChanceExceptionEventArgs thrown)
    {
        if (thrown.Exception is XunitException && Host.IsRunning && Host.Current == host)
        {
            Take();
        }
    }

    private void Take()
    {
        if (isTaken || TestContext.Current is not { Test: { } test, TestOutputHelper: { } output })
        {
            return;
        }

        isTaken = true;

        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "TestResults"));
            var name = string.Join('-', test.TestDisplayName.Split(Path.GetInvalidFileNameChars()));
            var file = Path.Combine(folder.FullName, $"{name}.png");
            FlatPicture.Take(host, file);
            output.WriteLine($"What was to be seen: {file}");
        }
        catch (Exception exception)
        {
            // Whatever escapes from here would end all tests.
            output.WriteLine($"There is no picture: {exception.Message}");
        }
    }
}

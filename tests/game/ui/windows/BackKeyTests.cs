using Engine.Input;
using Shaftwell.Settings;
using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed class BackKeyTests
{
    [Fact]
    public void BackKeyClosesWhatIsInFrontAndAsksBeforeTheGameEnds()
    {
        using var run = new GameRun();
        run.Play(7);
        run.Get<OpenWindowSignal>().Dispatch(OpenWindowRequest.For<SettingsWindow>());
        run.Play(1);
        var windows = run.Get<IMiningWindowService>();
        Assert.NotNull(windows.GetOpenWindow(WindowLayers.Popup));

        GoBack();
        Assert.Equal(0, windows.GetOpenWindowsCount(WindowLayers.All));

        GoBack();
        Assert.IsType<ExitWindow>(windows.GetOpenWindow(WindowLayers.System));

        GoBack();
        Assert.Equal(0, windows.GetOpenWindowsCount(WindowLayers.All));
        Assert.Empty(run.Errors);

        void GoBack()
        {
            run.Host.Input.Press(Key.Back);
            run.Host.Input.Release(Key.Back);
            run.Play(1);
        }
    }
}

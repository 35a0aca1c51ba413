using Engine.Canvas;
using Engine.Scene;
using Gallery;
using Shaftwell;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests.Ui;

/// <summary>Opens every window in every language, with the letters that the player sees.</summary>
public sealed class WindowTextTests
{
    private const float LeastShrink = 0.7f;

    [Theory]
    [InlineData(540, 960)]
    [InlineData(720, 960)]
    [InlineData(540, 1260)]
    public void TextsAreWrittenAndFit(int width, int height)
    {
        using var run = new GameRun();
        run.Host.Screen.Resize(width, height);
        run.Start();
        run.Get<WelcomeBonusModel>().UnusedSeconds = 11_100;
        run.Get<OfflineService>().BackFromOfflineUpdate.Raise();
        var faults = new List<string>();

        foreach (var language in Language.All)
        {
            Localization.SetCurrentLanguage(language.Name);

            foreach (var window in GameContext.Windows.Types)
            {
                run.Close(WindowLayers.All);
                run.Play(1);
                run.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(window));
                run.Play(0.1);
                var layer = GameContext.Windows.Find(window)!.Layer;
                var opened = run.Get<IMiningWindowService>().GetOpenWindow(layer);
                Assert.True(opened?.GetType() == window, $"{window.Name} does not open");
                faults.AddRange(FaultsOf(opened.Element).Select(fault => $"{window.Name} in {language.Name}: {fault}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void EveryBuildingTellsWhatItSells()
    {
        using var run = new GameRun();
        var warehouses = new WarehouseUpgradesManager();
        run.Host.Scene.Add(new SceneObject { warehouses });
        run.Start();
        var request = WindowExamples.For(typeof(TierWindowView));
        request.Options.WindowOptions = new TierWindowOptions { WarehouseManager = warehouses };
        AssertFitsInEachLanguage(run, request, () => UnitKind.All.Select(kind => kind.Group).Distinct(), building =>
        {
            run.Get<TiersModel>().CurrentUpgradeGroup = building;
            run.Play(0.1);
        });
    }

    [Fact]
    public void ManagersOfEveryMineAndOrderHaveRoom()
    {
        using var run = new GameRun();
        run.Start();
        AssertFitsInEachLanguage(run, WindowExamples.For(typeof(StaffCollectionView)), FindTabs, tab =>
        {
            tab.IsChosen = true;
            run.Host.Scene.All<SWUIButton>().First(button => button.SceneObject is CandyButton).Click();
            run.Play(0.3);
        });

        IEnumerable<TabToggleResizeable> FindTabs() =>
            run.Host.Scene.All<TabToggleResizeable>();
    }

    /// <summary>Opens a window in each language, and looks at everything that it can show.</summary>
    private static void AssertFitsInEachLanguage<T>(
        GameRun run, OpenWindowRequest request, Func<IEnumerable<T>> views, Action<T> choose)
    {
        var faults = new List<string>();

        foreach (var language in Language.All)
        {
            Localization.SetCurrentLanguage(language.Name);
            run.Get<OpenWindowSignal>().Dispatch(request);
            run.Play(0.1);
            var window = run.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window)!.Element;

            foreach (var view in views().ToList())
            {
                choose(view);
                faults.AddRange(FaultsOf(window).Select(fault => $"{view} in {language.Name}: {fault}"));
            }

            run.Close(WindowLayers.All);
            run.Play(1);
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(run.Errors);
    }

    private static IEnumerable<string> FaultsOf(Element window)
    {
        var labels = window.Labels().ToList();
        var (left, right) = (SeenArea.Of(window).Low.X, SeenArea.Of(window).High.X);

        foreach (var label in labels)
        {
            var box = SeenArea.Of(label);

            if (label.Text.StartsWith("Key:") || label.Text.Contains('{'))
            {
                yield return $"\"{label.Text}\" is not written";
            }
            else if (label.Shrink < LeastShrink)
            {
                yield return $"\"{label.Text}\" has too little room";
            }
            else if ((box.Low.X < left || box.High.X > right) && ListOf(label) is not { IsHorizontal: true })
            {
                yield return $"\"{label.Text}\" leaves the window";
            }

            // A list may pass below a sign.
            foreach (var other in labels.TakeWhile(other => other != label).Where(other => ListOf(other) == ListOf(label)))
            {
                if (box.Common(SeenArea.Of(other)).Size is { X: > 1, Y: > 1 })
                {
                    yield return $"\"{label.Text}\" lies on \"{other.Text}\"";
                }
            }
        }
    }

    private static ScrollView? ListOf(Label label)
    {
        var above = label.Parent;

        while (above is not (null or ScrollView))
        {
            above = above.Parent;
        }

        return above as ScrollView;
    }
}

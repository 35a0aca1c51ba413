using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Tutorial;

namespace GameTests.Lessons;

/// <summary>New players go through the first lesson.</summary>
public sealed class MainTutorialTests
{
    private const double LongestMinutes = 3.5;

    [Fact]
    public void PlayerWhoDoesWhatTheGuideSaysReachesTheFirstRank()
    {
        using var game = new GameRun(hasSite: true, hasLesson: true);
        var steps = new List<int>();
        var tutorials = game.Get<TutorialService>();
        var out1 = TestContext.Current.TestOutputHelper!;
        tutorials.OnTutorialStepEvent.Add((index, step) => { steps.Add(index + 1); out1.WriteLine($"{game.Host.Clock.RealTime:0.0} {index+1} {step} coins {game.Get<IMiningPlayerModel>().Coins}"); });
        tutorials.OnTutorialStepDoneEvent.Add(() => out1.WriteLine($"{game.Host.Clock.RealTime:0.0} done"));
        game.PlayLesson(LongestMinutes);
        foreach (var l in game.Lines.Where(l => l.Level != Engine.Log.LogLevel.Info)) out1.WriteLine(l.Text);
        Assert.Equal(Enumerable.Range(1, 25), steps);
        Assert.True(tutorials.IsTutorialDone(ShaftwellTutorials.Main));
    }
}

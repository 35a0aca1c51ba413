using System.Numerics;
using Player;
using Shaftwell.Core;
using Shaftwell.Tutorial;

namespace GameTests.Lessons;

internal static class LessonRun
{
    /// <summary>Plays until a lesson is over.</summary>
    /// <param name="game">The game.</param>
    /// <param name="minutes">It must not take longer than this.</param>
    /// <param name="secondsToRead">How long the player looks before he taps.</param>
    /// <param name="framesPerSecond">How fast the machine is.</param>
    /// <param name="lastStep">The step with which to stop, counted from 1.</param>
    /// <param name="wildPlace">Gives places of the screen that he taps for fun.</param>
    /// <param name="lesson">Its id.</param>
    public static void PlayLesson(
        this GameRun game,
        double minutes,
        double secondsToRead = 1.5,
        double framesPerSecond = 30,
        int lastStep = int.MaxValue,
        Func<Vector2>? wildPlace = null,
        string lesson = ShaftwellTutorials.Main)
    {
        var pupil = new Pupil(game.Host, game.Root) { SecondsToRead = secondsToRead, WildPlace = wildPlace };
        var tutorials = game.Get<TutorialService>();
        var step = 0;
        tutorials.OnTutorialStepEvent.Add((index, _) => step = index + 1);

        while (step < lastStep && (tutorials.CurrentTutorialId == lesson || !tutorials.IsTutorialDone(lesson)))
        {
            Assert.True(game.Host.Clock.RealTime < minutes * 60, $"Step {step} of {tutorials.CurrentTutorialId} does not end.");
            pupil.Act();
            game.Host.Step(1 / framesPerSecond);
        }
    }
}

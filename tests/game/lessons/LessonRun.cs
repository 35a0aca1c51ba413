using Player;
using Shaftwell.Core;

namespace GameTests.Lessons;

internal static class LessonRun
{
    private const double Frame = 1 / 30d;

    /// <summary>Plays until the first lesson is over, or until so many minutes have gone by.</summary>
    public static void PlayLesson(this GameRun game, double minutes, double secondsToRead = 1.5, Action? meanwhile = null)
    {
        var pupil = new Pupil(game.Host, game.Root) { SecondsToRead = secondsToRead };
        var tutorials = game.Get<ITutorialService>();

        while (game.Host.Clock.RealTime < minutes * 60 && !tutorials.IsTutorialDone(ShaftwellTutorials.Main))
        {
            meanwhile?.Invoke();
            pupil.Act();
            game.Host.Step(Frame);
        }
    }
}

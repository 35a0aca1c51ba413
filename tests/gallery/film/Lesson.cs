using Player;
using Shaftwell.Tutorial;

namespace Gallery;

/// <summary>Pictures of a player who does what the guide asks for: one of each of her steps, just before he answers.</summary>
internal static class Lesson
{
    private const double SecondsToRead = 2.5;

    /// <param name="game">Where he learns.</param>
    /// <param name="name">Of the pictures; the number of the step follows.</param>
    /// <param name="seconds">How long he learns at most.</param>
    public static void Take(FilmedGame game, string name, double seconds)
    {
        var host = game.Host;
        var pupil = new Pupil(host, game.Root) { SecondsToRead = SecondsToRead };
        var tutorials = game.Root.Get<TutorialService>();
        var picture = "";
        var pictureTime = double.MaxValue;
        var end = host.Clock.RealTime + seconds;
        tutorials.OnTutorialStepEvent.Add((index, _) =>
        {
            picture = $"{name}-{index + 1:00}";
            pictureTime = host.Clock.Time + SecondsToRead - 0.2;
        });
        tutorials.OnTutorialCompleteEvent.Add(_ => end = 0);

        while (host.Clock.RealTime < end)
        {
            pupil.Act();
            game.PlayFrame();

            if (host.Clock.Time >= pictureTime)
            {
                game.TakePicture(picture);
                pictureTime = double.MaxValue;
            }
        }
    }
}

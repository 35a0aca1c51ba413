using System.Numerics;
using Engine.Input;
using Shaftwell.Tutorial;

namespace Gallery;

/// <summary>Taps wherever the guide's finger points, at the pace of somebody who reads what she says.</summary>
internal sealed class Pupil
{
    private const double SecondsToRead = 2.4;
    private const double SecondsToThink = 0.7;

    private readonly FilmedGame game;
    private readonly string name;
    private readonly TutorialService lessons;
    private int step = -1;
    private double nextTap;
    private bool isNew;

    /// <param name="game">Where he learns.</param>
    /// <param name="name">Of his pictures; the number of the step follows.</param>
    public Pupil(FilmedGame game, string name)
    {
        this.game = game;
        this.name = name;
        lessons = game.Root.Context.Injector.Get<TutorialService>();
    }

    private double Now => game.Host.Clock.RealTime;

    /// <summary>Goes on until the lesson is over, but no longer than this.</summary>
    public void Learn(double seconds)
    {
        lessons.OnTutorialStepEvent.Add(Begin);
        lessons.OnTutorialCompleteEvent.Add(Stop);

        for (var end = Now + seconds; Now < end && step < int.MaxValue;)
        {
            game.Play(0.1);

            if (Now >= nextTap && step >= 0)
            {
                Answer();
            }
        }

        lessons.OnTutorialStepEvent.Remove(Begin);
        lessons.OnTutorialCompleteEvent.Remove(Stop);
    }

    private void Begin(int index, ITutorialStep next)
    {
        step = index;
        nextTap = Now + SecondsToRead;
        isNew = true;
    }

    private void Stop(string lesson) => step = int.MaxValue;

    private void Answer()
    {
        nextTap = Now + SecondsToThink;

        if (isNew)
        {
            isNew = false;
            game.PlayFrame();
            game.TakePicture($"{name}-{step + 1:00}");
        }

        if (game.Host.Scene.All().OfType<TutorialPointerView>().FirstOrDefault(pointer => pointer.IsActive) is { } pointer)
        {
            game.Point(game.Host.Canvas.ToScreen(new Vector2(pointer.WorldPosition.X, pointer.WorldPosition.Y)));
            game.Press(Key.MouseLeft);
        }
    }
}

using System.Numerics;
using Engine.Canvas;
using Engine.Contacts;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;
using Player;

namespace GameTests;

/// <summary>Taps on what a player sees.</summary>
internal static class Finger
{
    private const double Frame = 0.02;

    /// <summary>Puts the finger on the middle of an element and lifts it after a while.</summary>
    public static void Hold(this GameRun game, Element element, double seconds, double frame = Frame) =>
        game.Hold(game.MiddleOf(element), seconds, frame);

    public static void Tap(this GameRun game, Element element) => game.Hold(element, Frame);

    /// <summary>Taps the text that lies in front, and waits for what that does.</summary>
    public static void Tap(this GameRun game, string text, double seconds = 1)
    {
        var label = game.Labels().LastOrDefault(label => label.Text == text)
            ?? throw new InvalidOperationException($"\"{text}\" is not to be seen.");
        game.Tap(label);
        game.Play(seconds);
    }

    /// <summary>Puts the finger on an element and lifts it so many pixels to the right of it, or below.</summary>
    public static void Drag(this GameRun game, Element element, float pixels, float down = 0)
    {
        const int steps = 20;
        var start = game.MiddleOf(element);
        game.Host.Input.TouchDown(0, start);

        for (var i = 0; i < steps; i++)
        {
            game.Host.Input.TouchMove(0, start + new Vector2(pixels, down) * i / steps);
            game.Host.Step(Frame);
        }

        game.Host.Input.TouchUp(0);
        game.Host.Step(Frame);
    }

    /// <summary>Taps the middle of something in the world.</summary>
    public static void Tap(this GameRun game, BoxCollider box) =>
        game.Tap(Camera.Main!.ToScreen(Vector3.Transform(box.Centre, box.SceneObject.WorldMatrix)));

    /// <summary>Taps a place of the screen, which is named in pixels.</summary>
    public static void Tap(this GameRun game, Vector2 place) => game.Hold(place, 3 * Frame, Frame);

    /// <summary>Presses a key or a button of the mouse, and waits for what that does.</summary>
    public static void Press(this GameRun game, Key key, double seconds = 1)
    {
        game.Host.Input.Press(key);
        game.Host.Step(Frame);
        game.Host.Input.Release(key);
        game.Play(seconds);
    }

    /// <summary>The pixel in the middle of what is seen of a thing.</summary>
    public static Vector2 MiddleOf(this GameRun game, SceneObject thing) => game.Host.MiddleOf(thing);

    private static void Hold(this GameRun game, Vector2 place, double seconds, double frame)
    {
        game.Host.Input.TouchDown(0, place);
        game.Play(seconds, frame);
        game.Host.Input.TouchUp(0);
        game.Host.Step(Frame);
    }
}

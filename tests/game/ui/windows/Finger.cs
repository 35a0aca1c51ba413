using System.Numerics;
using Engine.Canvas;
using Engine.Input;
using Engine.Scene;

namespace GameTests.Ui;

/// <summary>Taps on what can be read on the screen.</summary>
public static class Finger
{
    public static void Tap(this GameRun run, string text)
    {
        var label = run.Host.Scene.Roots.SelectMany(LabelsBelow).LastOrDefault(label => label.Text == text)
            ?? throw new InvalidOperationException($"\"{text}\" is not to be seen.");
        var middle = label.WorldPosition + new Vector3(label.ActualSize * (new Vector2(0.5f) - label.Pivot), 0);
        run.Host.Input.MoveMouse(run.Host.Canvas.ToScreen(new Vector2(middle.X, middle.Y)));
        run.Host.Input.Press(Key.MouseLeft);
        run.Host.Input.Release(Key.MouseLeft);
        run.Play(1);
    }

    public static IEnumerable<Label> LabelsBelow(SceneObject parent) =>
        parent.Children.Where(child => child.Active).SelectMany(
            child => child is Label { Text.Length: > 0 } label ? [label] : LabelsBelow(child));
}

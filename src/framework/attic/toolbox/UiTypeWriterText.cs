/*
 * Types a text into its Label by a routine that lengthens the shown part step by step; a new
 * PlayText replaces the one under way.
 */
using Engine.Canvas;
using Engine.Scene;
using Engine.Time;

namespace Wicker.Toolbox;

/// <summary>Lets a text appear letter by letter, as if somebody wrote it.</summary>
public sealed class UiTypeWriterText : Component
{
    private const int LettersAtOnce = 3;
    private const double Pause = 0.02;

    private Routine? writing;

    public void PlayText(string value)
    {
        // Otherwise two routines would write to the same label in turn.
        writing?.Stop();
        ((Label)SceneObject).Text = "";
        writing = StartRoutine(Write(value));
    }

    private IEnumerator<Wait> Write(string text)
    {
        // Seven letters appear as 3, 6 and 7; Math.Min keeps the last slice within the text.
        for (var letters = 0; letters < text.Length; letters += LettersAtOnce)
        {
            ((Label)SceneObject).Text = text[..Math.Min(letters + LettersAtOnce, text.Length)];
            yield return Wait.Seconds(Pause);
        }
    }
}

using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Where an element that changes as a whole lies among the quads of this frame and of the one before, so that it can be
/// shown again as it was.
/// </summary>
internal sealed class WholeViews
{
    /// <summary>What changes all the time would never be seen to change: after so many frames it is shown in pieces.</summary>
    private const int Patience = 15;

    private int framesHeld;

    /// <summary>How it was seen in the last frame, if it was.</summary>
    public WholeView? Before { get; private set; }

    public WholeView? Now { get; set; }

    public bool IsPatient => framesHeld < Patience;

    /// <summary>Begins a frame. In that it may be seen several times.</summary>
    public void Begin(int frame)
    {
        if (Now?.Frame != frame)
        {
            Before = Now?.Frame == frame - 1 ? Now : null;
            Now = null;
        }
    }

    public void Wait() => framesHeld++;

    public void Rest() => framesHeld = 0;

    /// <summary>What lies around it is shown as it was, and so is this.</summary>
    public void MoveWith(in WholeView around, int begin) => Now =
        Before is { } before && before.Begin >= around.Begin && before.End <= around.End
            ? before with { Frame = before.Frame + 1, Begin = before.Begin - around.Begin + begin, End = before.End - around.Begin + begin }
            : null;
}

/// <summary>How an element was seen in a frame.</summary>
/// <param name="Frame">The frame.</param>
/// <param name="Begin">Its first quad.</param>
/// <param name="End">The one after its last quad.</param>
/// <param name="Place">From its own units to pixels of the screen.</param>
/// <param name="Clip">Nothing of it was seen outside of that.</param>
/// <param name="Alpha">How much it was faded.</param>
internal readonly record struct WholeView(int Frame, int Begin, int End, Matrix3x2 Place, SKRectI Clip, float Alpha);

using Engine;
using Engine.Canvas;

namespace Shaftwell.Cheats;

/// <summary>A fine line between what does not belong together.</summary>
public sealed class CheatSplitterView : CheatViewBase
{
    public CheatSplitterView()
    {
        Padding = new Edges(0, 6);
        var line = new Fill { Height = 4, Tint = ((Colour)0xC99F62).WithAlpha(0.5f) };
        Add(line);
        PrimaryGraphics.Add(line);
    }
}

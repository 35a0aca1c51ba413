using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>A fine line between what does not belong together.</summary>
public sealed class CheatSplitterView : CheatViewBase
{
    public CheatSplitterView()
    {
        Padding = new Edges(0, 6);
        var line = new Fill { Height = 4, Tint = Inks.Line };
        Add(line);
        PrimaryGraphics.Add(line);
    }
}

namespace Shaftwell.Cheats;

/// <summary>A piece of the cheat screen. Its parts stand below each other.</summary>
public abstract class CheatViewBase : Column
{
    /// <summary>What takes the first colour of a scheme. All of it is white by itself.</summary>
    protected List<Graphic> PrimaryGraphics { get; } = [];

    /// <summary>What takes the second one: the letters on the others.</summary>
    protected List<Graphic> SecondaryGraphics { get; } = [];

    public void ApplyColors(Colour primary, Colour secondary)
    {
        PrimaryGraphics.ForEach(graphic => graphic.Tint = primary);
        SecondaryGraphics.ForEach(graphic => graphic.Tint = secondary);
    }
}

namespace Shaftwell.Scene;

/// <summary>The rollers that bring rocks into the diamond refinery. Its pit has machines of its own.</summary>
public sealed class DiamondWorks : GemWorks
{
    public DiamondWorks()
        : base("Diamond Works")
    {
        var bed = new RollerBed(Palette.Diamond);
        Animator = new DiamondFactoryAnimator(bed, Furnace);
        bed.Add(Animator);
        Add(bed);
    }

    public DiamondFactoryAnimator Animator { get; }
}

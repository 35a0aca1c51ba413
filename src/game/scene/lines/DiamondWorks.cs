using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The hopper of the diamond refinery, and the rollers that bring rocks into it. Its pit has machines of its own.</summary>
public sealed class DiamondWorks : GemWorks
{
    public DiamondWorks()
        : base("Diamond Works")
    {
        var bed = new RollerBed();
        Animator = new DiamondFactoryAnimator(bed, Furnace);
        bed.Add(Animator);
        Add(bed);
        Add(Places.DiamondHopper.Put(new Hopper(Palette.Diamond).AnswerFor(Line.Diamond.Refinery.Unloading, HaulRoads.DiamondDumper.UnloadPoint)));
    }

    public DiamondFactoryAnimator Animator { get; }

    protected override void Follow(GemRefinery refinery)
    {
        var diamonds = (DiamondFactoryStats)refinery;
        diamonds.Restarted.Add(Animator.Restart);
        diamonds.AnimationChanged.Add(() =>
        {
            Animator.RollerAnimationIsOn = diamonds.RollerAnimationIsOn;
            Animator.IsAnimationEnabled = diamonds.IsAnimationEnabled;
            Animator.SpawnDelay = (float)diamonds.SpawnDelay;
        });
    }
}

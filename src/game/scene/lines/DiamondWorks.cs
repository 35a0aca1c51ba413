using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The hopper of the diamond refinery, and the rollers that bring rocks into it. Its pit has machines of its own.</summary>
public sealed class DiamondWorks : GemWorks
{
    public DiamondWorks()
        : base("Diamond Works")
    {
        var bed = new RollerBed(Palette.Diamond);
        Animator = new DiamondFactoryAnimator(bed, Furnace);
        bed.Add(Animator);
        Add(bed);
        var hopper = new Hopper(Palette.Diamond);
        hopper.Add(new MachinesJoy(Palette.Diamond, Line.Diamond.Refinery.Unloading) { Height = Hopper.Height, RoomToGrow = Vector3.Zero });
        Add(Places.DiamondHopper.Put(hopper));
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

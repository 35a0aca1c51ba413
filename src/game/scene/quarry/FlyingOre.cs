namespace Shaftwell.Scene;

/// <summary>What flies while the big excavator works: ground at its teeth, and ore on its way to the trough.</summary>
internal sealed class FlyingOre : SceneObject
{
    private const int Crumbs = 12;
    private const int Rocks = 5;
    private const int Nuggets = 3;

    public FlyingOre(Excavator excavator, Palette palette)
        : base("Flying Ore")
    {
        var crumbs = Clouds.Bite(palette);
        var (rocks, nuggets) = (Clouds.Thrown(palette.Ore), Clouds.Thrown(palette.Treasure));
        excavator.Bucket.Add(new SceneObject("Teeth") { crumbs }.At(0, 0, 1.4f));
        Add(rocks);
        Add(nuggets);
        excavator.Player.On(Excavator.Bitten).Add(() => crumbs.Burst(Crumbs));
        excavator.Player.On(Excavator.Thrown).Add(() =>
        {
            rocks.Throw(Rocks, excavator.Ore.WorldPosition, excavator.Goal);
            nuggets.Throw(Nuggets, excavator.Ore.WorldPosition, excavator.Goal);
        });
    }
}

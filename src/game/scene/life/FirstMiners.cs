namespace Shaftwell.Scene;

/// <summary>Two miners who come when a mine can be had, and wait for the player to buy it.</summary>
public sealed class FirstMiners : SceneObject
{
    public FirstMiners(Palette palette)
        : base("Miners")
    {
        Add(new Worker(palette.Cool).At(-0.9f, 0, 0));
        Add(new Worker(palette.Warm).At(0.9f, 0, 0.5f));
    }
}

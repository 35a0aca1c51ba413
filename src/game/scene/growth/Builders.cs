using Engine.Picture;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>What is seen and heard while a house makes room for the next one: dust, planks that fly, and the blows of a hammer.</summary>
internal sealed class Builders : SceneObject
{
    private const int DustClouds = 34;
    private const int DustPerFloor = 10;
    private const int PlanksFlying = 12;

    /// <summary>Workers so near hop with each blow.</summary>
    private const float Hearing = 22;

    private readonly Particles dust;
    private readonly Particles planks = Clouds.Planks();

    /// <param name="palette">Gives the dust the colour of the land.</param>
    public Builders(Palette palette)
        : base("Builders")
    {
        Add(dust = Clouds.LandDust(palette));
        Add(planks);
    }

    /// <summary>Hides how the old house folds up.</summary>
    public void PullDown() => Strike(DustClouds);

    public void PutUpFloor() => Strike(DustPerFloor);

    private void Strike(int clouds)
    {
        dust.Burst(clouds);
        planks.Burst(PlanksFlying);
        Sounds.Hammer.Play(this);

        foreach (var worker in Host.Current.Scene.All<Worker>())
        {
            if (Vector3.Distance(worker.WorldPosition, WorldPosition) < Hearing)
            {
                worker.Hop();
            }
        }
    }
}

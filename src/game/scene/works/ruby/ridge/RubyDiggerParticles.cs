using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The dust where the ladles bite, always on the side to which the digger drives.</summary>
internal sealed class RubyDiggerParticles : SceneObject
{
    private readonly Particles dust = Clouds.RoadDust(Palette.Ruby);

    public RubyDiggerParticles()
        : base("Dust") => Add(dust);

    public bool IsPlaying
    {
        set => dust.IsPlaying = value;
    }

    public void ChangePosition() => Position = Position with { Z = -Position.Z };
}

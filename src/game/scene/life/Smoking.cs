using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Lets a chimney smoke while the furnace of its building burns, or always where there is none.</summary>
internal sealed class Smoking(Particles smoke) : Component, IUpdate
{
    private Furnace? furnace;

    public void Update() => smoke.IsPlaying = furnace!.IsBurning;

    protected override void Wake()
    {
        furnace = SceneObject.GetAbove<Furnace>();
        Enabled = furnace != null;
    }
}

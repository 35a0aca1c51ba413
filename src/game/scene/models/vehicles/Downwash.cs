using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Dust that a helicopter whirls up from a place while it is close above it.</summary>
internal sealed class Downwash(Helicopter helicopter, Particles dust) : Component, IUpdate
{
    private const float HighestRotor = 8;

    public void Update() =>
        dust.IsPlaying = helicopter is { Active: true, IsRotorOn: true }
            && helicopter.WorldPosition.Y - SceneObject.WorldPosition.Y < HighestRotor;
}

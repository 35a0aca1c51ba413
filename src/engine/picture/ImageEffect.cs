using Engine.Scene;

namespace Engine.Picture;

/// <summary>Changes each finished picture of the world that the camera on the same object sees.</summary>
public abstract class ImageEffect : Component
{
    /// <summary>Says how the picture is drawn anew: a way of the folder "shaders/effects", with its values.</summary>
    public abstract Material Prepare();
}

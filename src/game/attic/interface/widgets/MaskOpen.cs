namespace Shaftwell.Attic;

/// <summary>Uncovers the screen: the hole of its mask grows until nothing is covered, and then whatever held the mask goes.</summary>
public sealed class MaskOpen : Component
{
    private const double Delay = 0.5;
    private const double Duration = 3;

    protected override void Wake()
    {
        var mask = (InvertMask)SceneObject;
        var size = Host.Current.Canvas.Size;
        mask.Animate("hole", () => mask.HoleRadius, radius => mask.HoleRadius = radius, MathF.Max(size.X, size.Y))
            .After(Delay).Over(Duration).Then((mask.Parent ?? mask).Destroy);
    }
}

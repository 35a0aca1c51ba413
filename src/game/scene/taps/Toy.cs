using Engine.Contacts;
using Engine.Input;
using Engine.Picture;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a thing that is only there to be looked at answer a tap all the same: it hops and sways like a toy, and whatever moves on it
/// hurries for a moment.
/// </summary>
internal sealed class Toy : Component, IPointerClick
{
    private const float Lean = 13;
    private const double SwaySeconds = 1.4;

    /// <summary>What its small movements gain on the clock.</summary>
    private const float Hurry = 6;

    private readonly Bounce hop = new() { Height = 2.4f, Seconds = 0.7f };
    private Quaternion upright;

    /// <summary>Makes a toy of what never stands still, without being in the way of that.</summary>
    public static SceneObject Of(SceneObject thing) => new(thing.Name) { thing, new Toy() };

    public void PointerClick(Pointer pointer)
    {
        Sounds.ToyTap.Play();
        hop.Begin();
        this.Animate("lean", static () => 0, Tilt, Lean).Over(SwaySeconds).With(Ease.Punch);
        SceneObject.GetAllBelow<Rhythm>().ForEach(static movement => movement.Gain(Hurry));
    }

    protected override void Wake()
    {
        upright = SceneObject.Rotation;
        SceneObject.Add(hop);

        foreach (var model in SceneObject.GetAllBelow<Model>())
        {
            model.SceneObject.Add(new MeshCollider { Mesh = model.Mesh! });
        }
    }

    private void Tilt(float degrees) =>
        SceneObject.Rotation = upright * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
}

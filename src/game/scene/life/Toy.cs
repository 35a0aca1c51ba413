using System.Numerics;
using Engine.Contacts;
using Engine.Input;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>Lets a thing that is only there to be looked at answer a tap all the same: it hops and sways like a toy.</summary>
internal sealed class Toy : Component, IPointerClick
{
    private const float Lean = 13;
    private const double SwaySeconds = 1.1;

    private readonly Bounce hop = new() { Height = 1.3f };
    private Quaternion upright;

    public void PointerClick(Pointer pointer)
    {
        Sounds.ToyTap.Play();
        hop.Begin();
        this.Animate("lean", static () => 0, Tilt, Lean).Over(SwaySeconds).With(Ease.Punch);
    }

    protected override void Wake()
    {
        upright = SceneObject.Rotation;
        SceneObject.Add(hop);
        SceneObject.Add(new MeshCollider { Mesh = SceneObject.Get<Model>()!.Mesh! });
    }

    private void Tilt(float degrees) =>
        SceneObject.Rotation = upright * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
}

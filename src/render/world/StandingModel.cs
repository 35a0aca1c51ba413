using System.Numerics;
using Engine;
using Engine.Picture;

namespace Render.World;

/// <summary>A model that stands, as it was when it was last looked at.</summary>
internal sealed class StandingModel(Model model)
{
    private Mesh? mesh;
    private Colour tint;
    private int placeVersion = -1;

    public Model Model => model;

    /// <summary>Where it is merged with its neighbours, while it is still.</summary>
    public Cell? Cell { get; set; }

    /// <summary>When it last changed.</summary>
    public double ChangeTime { get; private set; }

    public int LastLook { get; set; }

    public Box Box => Box.Around(mesh!.Low, mesh.High, Matrix);

    public Matrix4x4 Matrix => model.SceneObject.WorldMatrix;

    /// <summary>Whether it changed since the last look.</summary>
    public bool LookAgain(double time)
    {
        if (mesh == model.Mesh && tint == model.Tint && placeVersion == model.SceneObject.PlaceVersion)
        {
            return false;
        }

        mesh = model.Mesh;
        tint = model.Tint;
        placeVersion = model.SceneObject.PlaceVersion;
        ChangeTime = time;
        return true;
    }
}

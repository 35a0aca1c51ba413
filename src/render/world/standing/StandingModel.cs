using System.Numerics;
using Engine;
using Engine.Picture;

namespace Render.World;

/// <summary>A model that stands, as it was when it was last looked at.</summary>
internal sealed class StandingModel(Model model)
{
    private Mesh? mesh;
    private Material? material;
    private PixelMap[] maps = [];
    private Colour tint;
    private int placeVersion = -1;
    private int materialVersion;

    public Model Model => model;

    /// <summary>Where it is merged with its neighbours, while it is still.</summary>
    public Cell? Cell { get; set; }

    /// <summary>The box around it when it was merged.</summary>
    public Box MergedBox { get; set; } = Box.Nothing;

    /// <summary>When it last changed.</summary>
    public double ChangeTime { get; private set; }

    public int LastLook { get; set; }

    public Box Box { get; private set; } = Box.Nothing;

    /// <summary>The box around what is not water.</summary>
    public Box Land { get; private set; } = Box.Nothing;

    public Matrix4x4 Matrix => model.SceneObject.WorldMatrix;

    /// <summary>Whether it changed since the last look.</summary>
    public bool LookAgain(double time)
    {
        if (mesh == model.Mesh && tint == model.Tint && material == model.Material
            && placeVersion == model.SceneObject.PlaceVersion)
        {
            return false;
        }

        mesh = model.Mesh;
        tint = model.Tint;
        material = model.Material;
        maps = [.. material?.Maps.Values ?? []];
        placeVersion = model.SceneObject.PlaceVersion;
        Box = Box.Around(mesh!.Low - model.Spread, mesh.High + model.Spread, Matrix);
        var dry = Box.Nothing;

        foreach (var vertex in mesh.Vertices)
        {
            if (vertex.Surface != Surface.Water)
            {
                dry = dry.With(vertex.Position);
            }
        }

        Land = dry.IsEmpty ? dry : Box.Around(dry.Low, dry.High, Matrix);
        ChangeTime = time;
        return true;
    }

    /// <summary>The part on which its material looks different than at the last call.</summary>
    public Box LookAtMaterial()
    {
        if (materialVersion != material!.Version)
        {
            materialVersion = material.Version;
            maps = [.. material.Maps.Values];
            return Box;
        }

        var changed = Box.Nothing;

        foreach (var map in maps)
        {
            if (map.TakeChange() is { IsEmpty: false } change)
            {
                var scale = Box.Size / new Vector3(map.Width, 1, map.Height);
                changed = changed
                    .With(Box.High - (new Vector3(change.Left, 0, change.Top) * scale))
                    .With(Box.High - (new Vector3(change.Right, 1, change.Bottom) * scale));
            }
        }

        return changed;
    }
}

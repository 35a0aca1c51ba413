using System.Numerics;
using Engine.Contacts;
using Engine.Scene;

namespace Engine.Picture;

/// <summary>Shows a mesh where its object is, with all that is attached to it from the beginning.</summary>
public class Model : Component
{
    public Mesh? Mesh
    {
        get;
        set => Change(ref field, value);
    }

    public Colour Tint
    {
        get;
        set => Change(ref field, value);
    } = Colour.White;

    /// <summary>For the few that are drawn in a way of their own.</summary>
    public Material? Material
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How far copies of the mesh, if its material makes any, may be from the object to each side.</summary>
    public Vector3 Spread { get; init; }

    /// <summary>Part of the world that stands still: drawn once and kept until something of it changes.</summary>
    public bool IsStanding { get; init; }

    public bool CastsShadow { get; init; } = true;

    /// <summary>Whether any of it lies in the view of the player, even if something stands in front.</summary>
    public bool IsSeen =>
        IsRunning && Mesh != null && Camera.Main is { } camera && camera.Sees(Mesh, SceneObject.WorldMatrix);

    /// <summary>Whether it stands before a place of the world, for whoever looks along a ray that leads there.</summary>
    /// <param name="look">From far before the model.</param>
    /// <param name="distance">From there to the place.</param>
    public bool Hides(Ray look, float distance)
    {
        if (!IsRunning || Mesh == null)
        {
            return false;
        }

        var here = SceneObject.WorldMatrix;
        return Mesh.BoxAt(here).Cast(look) < distance && Mesh.Cast(look, here) < distance;
    }

    protected override void Wake()
    {
        foreach (var (place, create) in Mesh?.Attachments ?? [])
        {
            var attached = create();
            attached.WorldMatrix = place;
            SceneObject.Add(attached);
        }
    }

    protected override void SwitchedOn() => CountStanding(1);

    protected override void SwitchedOff() => CountStanding(-1);

    private void CountStanding(int change)
    {
        if (IsStanding)
        {
            SceneObject.CountStanding(change);
        }
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;

        if (IsStanding && IsRunning)
        {
            SceneObject.StandingChanged();
        }
    }
}

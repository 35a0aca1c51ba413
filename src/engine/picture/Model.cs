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

    /// <summary>Which of some looks end at it, before they reach their place.</summary>
    /// <param name="looks">Each from far before the model, and how far it is from there to its place.</param>
    public IEnumerable<(Ray Ray, float Distance)> Block(IEnumerable<(Ray Ray, float Distance)> looks)
    {
        if (!IsRunning || Mesh is not { } mesh)
        {
            return [];
        }

        var here = SceneObject.WorldMatrix;
        var box = mesh.BoxAt(here);
        return looks.Where(look => box.Cast(look.Ray) < look.Distance && mesh.Cast(look.Ray, here) < look.Distance);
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

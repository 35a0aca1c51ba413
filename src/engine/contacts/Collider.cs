using System.Numerics;
using Engine.Scene;

namespace Engine.Contacts;

/// <summary>
/// A part of the world that rays hit. As a trigger it also notices other triggers; it blocks nothing.
/// Its place is that of its object.
/// </summary>
public abstract class Collider : Component
{
    private int placeVersion = -1;
    private Volume volume;

    /// <summary>Whether it takes part in contacts. Pointers pass through triggers.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>The corner with the smallest coordinates of the upright box around it, in the world.</summary>
    public Vector3 Low
    {
        get
        {
            Follow();
            return volume.Low;
        }
    }

    /// <summary>The corner with the largest coordinates of that box.</summary>
    public Vector3 High
    {
        get
        {
            Follow();
            return volume.High;
        }
    }

    /// <summary>Its shape in the world as it was last measured.</summary>
    internal ref readonly Volume Volume => ref volume;

    /// <summary>How often it was measured.</summary>
    internal int Measures { get; private set; }

    /// <summary>What it touches now.</summary>
    internal List<Contact> Contacts { get; } = [];

    /// <summary>The distance at which a ray comes upon it from outside, if it does.</summary>
    public virtual float? Cast(Ray ray)
    {
        Follow();
        return volume.Cast(ray);
    }

    /// <summary>Measures it anew if its object has moved since the last time.</summary>
    internal void Follow()
    {
        if (placeVersion != SceneObject.PlaceVersion)
        {
            placeVersion = SceneObject.PlaceVersion;
            volume = Measure(SceneObject.WorldMatrix);
            Measures++;
        }
    }

    protected override void SwitchedOn() => Host.Current.Contacts.Add(this);

    protected override void SwitchedOff() => Host.Current.Contacts.Remove(this);

    /// <summary>Its shape in the world.</summary>
    private protected abstract Volume Measure(in Matrix4x4 place);

    /// <summary>Must be called when its size changes.</summary>
    private protected void SizeChanged() => placeVersion = -1;
}

using System.Numerics;
using Engine.Contacts;
using Engine.Input;
using Engine.Scene;

namespace Wicker.Toolbox;

// Tell somebody who is not part of the scene what happens to their object.

/// <summary>Tells what touches its object.</summary>
public sealed class CollisionsNotifier : Component, IContactEnter
{
    /// <summary>Tells one notifier from others of the same listener.</summary>
    public string Id { get; init; } = "";

    public Action<Collider>? OnTriggerEnterAction { get; set; }

    public void ContactEntered(Collider other) => OnTriggerEnterAction?.Invoke(other);
}

/// <summary>Tells when, how long and by what its object is touched.</summary>
public sealed class PhysicsProvider : Component, IContactEnter, IContactStay, IContactLeave
{
    public Engine.Events.Event<Collider> Began { get; } = new();

    public Engine.Events.Event<Collider> Continues { get; } = new();

    public Engine.Events.Event<Collider> Ended { get; } = new();

    public void ContactEntered(Collider other) => Began.Raise(other);

    public void ContactStays(Collider other) => Continues.Raise(other);

    public void ContactLeft(Collider other) => Ended.Raise(other);
}

/// <summary>Tells that its object was clicked.</summary>
public sealed class ColliderEventSystem : Component, IPointerClick
{
    public Action? OnPointerClickAction { get; set; }

    public void PointerClick(Pointer pointer) => OnPointerClickAction?.Invoke();
}

/// <summary>Tells that its object has moved, once a frame at most.</summary>
public sealed class TransformChangeNotifier : Component, ILateUpdate
{
    private Matrix4x4 place;

    public Action? ChangedAction { get; set; }

    public void LateUpdate()
    {
        if (place != SceneObject.WorldMatrix)
        {
            place = SceneObject.WorldMatrix;
            ChangedAction?.Invoke();
        }
    }
}

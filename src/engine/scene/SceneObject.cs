using System.Collections;

namespace Engine.Scene;

/// <summary>
/// A thing in the scene: a name, a place, children and components. Trees are written as nested initialisers and join
/// the scene as a whole.
/// </summary>
public partial class SceneObject : IEnumerable, IDestroyable
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    public SceneObject()
        : this("")
    {
    }

    public SceneObject(string name) => Name = name;

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public string Layer { get; set; } = "Default";

    /// <summary>The scene that this object has joined, if any.</summary>
    public SceneTree? Scene { get; private set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>Its children in drawing order, without those that are destroyed.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    public bool IsDestroyed { get; private set; }

    /// <summary>Its own switch.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            RefreshActive();
        }
    } = true;

    /// <summary>In the scene and active together with all its parents.</summary>
    public bool IsActive { get; private set; }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent || SiblingIndex == value)
            {
                return;
            }

            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.ChildrenChanged();
        }
    }

    /// <summary>The names from the root to here, for log lines and look-ups.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Adds a child; its place is kept relative to its parent.</summary>
    public void Add(SceneObject child) => child.MoveTo(this);

    /// <summary>Adds a component; on an object of the living scene it wakes within this call.</summary>
    public void Add(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
        Scene?.Join(component);
    }

    public T AddNew<T>()
        where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Moves this object below another one, or to the top of the scene.</summary>
    /// <param name="parent">Its new parent; without one it becomes a root of its scene.</param>
    /// <param name="keepPlace">Whether it stays where it is in the world.</param>
    public void MoveTo(SceneObject? parent, bool keepPlace = false)
    {
        var place = WorldMatrix;
        var scene = parent?.Scene ?? Scene;
        Parent?.children.Remove(this);
        Parent?.ChildrenChanged();
        Scene?.RemoveRoot(this);
        Parent = parent;
        parent?.children.Add(this);
        parent?.ChildrenChanged();
        PlaceChanged();

        if (keepPlace)
        {
            WorldMatrix = place;
        }

        if (parent == null)
        {
            scene?.AddRoot(this);
        }

        if (Scene != scene)
        {
            scene?.Join(this);
        }
        else
        {
            RefreshActive();
        }
    }

    /// <summary>Takes this object and all below it out of the game; they count as missing from this call on.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }

        MarkDestroyed();
        Parent?.children.Remove(this);
        Parent?.ChildrenChanged();
        Scene?.RemoveRoot(this);
        Scene?.Bury(this);
    }

    /// <summary>Destroys all children. Those of a destroyed object are gone already, though it still knows them.</summary>
    public void DestroyChildren()
    {
        while (!IsDestroyed && children.Count > 0)
        {
            children[^1].Destroy();
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    public override string ToString() => Path;

    /// <summary>Tells derived classes that children came, went or changed places.</summary>
    protected virtual void ChildrenChanged()
    {
    }

    /// <summary>Tells derived classes that the object was switched on or off, parents before children.</summary>
    protected virtual void ActivityChanged()
    {
    }

    internal void Detach(Component component) => components.Remove(component);

    internal void EnterScene(SceneTree scene)
    {
        Scene = scene;

        foreach (var child in children)
        {
            child.EnterScene(scene);
        }
    }

    /// <summary>Collects the active components that have not woken yet, parents before children.</summary>
    internal void CollectSleeping(List<Component> sleeping)
    {
        if (!IsActive)
        {
            return;
        }

        foreach (var component in components)
        {
            if (!component.IsAwake)
            {
                sleeping.Add(component);
            }
        }

        foreach (var child in children)
        {
            child.CollectSleeping(sleeping);
        }
    }

    /// <summary>Passes the switches on to all below and wakes whoever is on for the first time.</summary>
    internal void RefreshActive()
    {
        UpdateActive();

        if (IsActive)
        {
            Scene!.WakeBelow(this);
        }
    }

    private void UpdateActive()
    {
        var now = Active && !IsDestroyed && Scene != null && (Parent?.IsActive ?? true);

        if (now == IsActive)
        {
            return;
        }

        IsActive = now;
        ActivityChanged();

        ForAll(children, static child => child.UpdateActive());
        ForAll(components, static component =>
        {
            component.UpdateRunning();

            if (!component.SceneObject.IsActive)
            {
                component.StopRoutines();
            }
        });
    }

    /// <summary>Calls all of a list, even if somebody takes himself or others out of it meanwhile. Some may be called twice then.</summary>
    private static void ForAll<T>(List<T> list, Action<T> call)
        where T : class
    {
        for (var i = 0; i < list.Count; i++)
        {
            var called = list[i];
            call(called);

            if (i >= list.Count || list[i] != called)
            {
                i = -1;
            }
        }
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;

        // Whoever is switched off by this may still add to the tree, or destroy a part of it himself.
        for (var i = 0; i < children.Count; i++)
        {
            children[i].MarkDestroyed();
        }

        for (var i = 0; i < components.Count; i++)
        {
            components[i].MarkDestroyed();
        }

        if (IsActive)
        {
            IsActive = false;
            ActivityChanged();
        }
    }
}

namespace Engine.Scene;

/// <summary>
/// Looking for others near this one. Below it and above it both components and objects are found by their type, destroyed ones
/// never.
/// </summary>
public partial class SceneObject
{
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    public IEnumerable<T> GetAll<T>()
        where T : class => components.OfType<T>();

    /// <summary>The first such component or object here or below, parents before children.</summary>
    public T? GetBelow<T>(bool includeInactive = true)
        where T : class
    {
        if (!includeInactive && !IsActive)
        {
            return null;
        }

        if ((this as T ?? Get<T>()) is { } own)
        {
            return own;
        }

        foreach (var child in children)
        {
            if (child.GetBelow<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Every such component or object here and below as of now, parents before children.</summary>
    public List<T> GetAllBelow<T>()
        where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The first such component or object here or above.</summary>
    public T? GetAbove<T>()
        where T : class => this as T ?? Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The nearest object, at or above this one, on which such a component runs.</summary>
    internal SceneObject? FindRunning<T>()
    {
        foreach (var component in components)
        {
            if (component is T && component.IsRunning)
            {
                return this;
            }
        }

        return Parent?.FindRunning<T>();
    }

    public bool IsAtOrAbove(SceneObject? other)
    {
        while (other != null && other != this)
        {
            other = other.Parent;
        }

        return other == this;
    }

    /// <summary>The object at the end of a path of names, such as "Site/Refinery".</summary>
    public SceneObject? Find(string path) => Find(children, path);

    /// <summary>The same for a path that begins with one of some objects.</summary>
    internal static SceneObject? Find(List<SceneObject> beginnings, string path)
    {
        var end = path.IndexOf('/');
        var name = end < 0 ? path : path[..end];
        var found = beginnings.Find(candidate => candidate.Name == name);
        return end < 0 ? found : found?.Find(path[(end + 1)..]);
    }

    private void Collect<T>(List<T> found)
        where T : class
    {
        if (this is T own)
        {
            found.Add(own);
        }

        foreach (var component in components)
        {
            if (component is T match)
            {
                found.Add(match);
            }
        }

        foreach (var child in children)
        {
            child.Collect(found);
        }
    }
}

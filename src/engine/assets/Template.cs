using Engine.Scene;

namespace Engine.Assets;

/// <summary>Something that can be made many times: a vehicle, a building, a window.</summary>
public sealed class Template(string name, Func<SceneObject> create)
{
    public string Name { get; } = name;

    /// <summary>Makes a new one, which is not in the scene yet.</summary>
    public SceneObject Create()
    {
        var made = create();

        if (made.Name.Length == 0)
        {
            made.Name = Name;
        }

        return made;
    }
}

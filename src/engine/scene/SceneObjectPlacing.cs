using System.Numerics;

namespace Engine.Scene;

/// <summary>Lets an object be put in its place within the tree that it is written in.</summary>
public static class SceneObjectPlacing
{
    public static T At<T>(this T placed, Vector3 position)
        where T : SceneObject
    {
        placed.Position = position;
        return placed;
    }

    public static T At<T>(this T placed, float x, float y, float z)
        where T : SceneObject => placed.At(new Vector3(x, y, z));
}

using System.Collections.Concurrent;
using Engine.Picture;

namespace Engine.Meshes;

/// <summary>
/// Meshes by what they show: each is drawn when it is first asked for, and then shared for as long as anybody has it. They never change
/// and depend on nothing but their look, so all games of a process can use the same ones.
/// </summary>
public static class SharedMesh
{
    /// <summary>Most purchases make something larger, and nobody needs the mesh of what it was.</summary>
    private static readonly ConcurrentDictionary<(Delegate Draw, object Look), WeakReference<Mesh>> Meshes = [];

    /// <param name="draw">A static function that always draws the same.</param>
    public static Mesh Of(Action<MeshBuilder> draw) => Of((mesh, same) => same(mesh), draw);

    /// <param name="draw">A static function that draws the same for equal looks.</param>
    /// <param name="look">Everything that the drawing depends on; compared by value.</param>
    public static Mesh Of<TLook>(Action<MeshBuilder, TLook> draw, TLook look)
        where TLook : notnull
    {
        if (Meshes.TryGetValue((draw, look), out var known) && known.TryGetTarget(out var shared))
        {
            return shared;
        }

        var builder = new MeshBuilder();
        draw(builder, look);
        var mesh = builder.Build();
        ForgetLost();

        // Somebody else may have drawn the same meanwhile.
        var first = Meshes.AddOrUpdate(
            (draw, look),
            static (_, mesh) => new WeakReference<Mesh>(mesh),
            static (_, known, mesh) => known.TryGetTarget(out var _) ? known : new WeakReference<Mesh>(mesh),
            mesh);
        return first.TryGetTarget(out shared) ? shared : mesh;
    }

    /// <param name="draw">A static function that draws the same for equal looks.</param>
    /// <param name="look">What the drawing depends on.</param>
    /// <param name="more">What else it depends on; there is nothing besides them.</param>
    public static Mesh Of<TLook, TMore>(Action<MeshBuilder, TLook, TMore> draw, TLook look, TMore more) =>
        Of(static (mesh, all) => all.draw(mesh, all.look, all.more), (draw, look, more));

    /// <param name="draw">A static function that draws the same for equal looks.</param>
    /// <param name="look">What the drawing depends on.</param>
    /// <param name="more">What else it depends on.</param>
    /// <param name="last">The last thing that it depends on.</param>
    public static Mesh Of<TLook, TMore, TLast>(Action<MeshBuilder, TLook, TMore, TLast> draw, TLook look, TMore more, TLast last) =>
        Of(static (mesh, all) => all.draw(mesh, all.look, all.more, all.last), (draw, look, more, last));

    /// <summary>Each look of a machine is asked for only while that has its level, so hours of purchases would leave thousands behind.</summary>
    private static void ForgetLost()
    {
        foreach (var known in Meshes)
        {
            if (!known.Value.TryGetTarget(out _))
            {
                Meshes.TryRemove(known);
            }
        }
    }
}

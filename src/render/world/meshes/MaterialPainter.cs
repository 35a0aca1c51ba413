using System.Numerics;
using Engine.Log;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Draws models that have a material, each in the way that it names.</summary>
/// <param name="traits">What else the shaders are asked for.</param>
internal sealed class MaterialPainter(ShapeShelf shapes, MapShelf maps, params string[] traits) : IDisposable
{
    private readonly Dictionary<(string Way, bool HasCopies), Shader?> shaders = [];
    private readonly Dictionary<Material, Copies> copies = [];

    public void Draw(Model model)
    {
        var material = model.Material!;

        if (model.Mesh == null || Get(material.Way, material.Buffers.Count > 0) is not { } shader)
        {
            return;
        }

        var matrix = model.SceneObject.WorldMatrix;
        var box = Box.Around(model.Mesh.Low, model.Mesh.High, matrix);
        shader.Set("mapArea", new Vector4(box.Middle.X, box.Middle.Z, box.Size.X / 2, box.Size.Z / 2));
        var slot = WorldShader.FirstFree;

        foreach (var (name, value) in material.Values)
        {
            shader.Set(name, value);
        }

        foreach (var (name, map) in material.Maps)
        {
            shader.SetTexture(name, slot);
            maps.Get(map).Bind(slot++);
        }

        if (material.Buffers.Count > 0)
        {
            shapes.Get(model.Mesh).Draw(CopiesOf(material), shader);
            return;
        }

        Shape.PlaceAt(new MeshPlacing(matrix, model.Tint));
        shapes.Get(model.Mesh).Draw();
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values)
        {
            shader?.Dispose();
        }

        foreach (var copy in copies.Values)
        {
            copy.Dispose();
        }
    }

    private Copies CopiesOf(Material material)
    {
        if (!copies.TryGetValue(material, out var found))
        {
            found = new Copies();
            copies[material] = found;
        }

        found.Refresh(material);
        return found;
    }

    private Shader? Get(string way, bool hasCopies)
    {
        if (shaders.TryGetValue((way, hasCopies), out var shader))
        {
            return shader;
        }

        if (Shader.Exists($"materials/{way}.frag"))
        {
            shader = WorldShader.Make("world", $"materials/{way}", hasCopies ? [.. traits, "COPIES"] : traits);
        }
        else
        {
            Journal.Error($"There is no way \"{way}\" to draw a material");
        }

        shaders[(way, hasCopies)] = shader;
        return shader;
    }
}

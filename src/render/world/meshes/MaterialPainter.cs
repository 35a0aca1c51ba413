using System.Numerics;
using Engine.Log;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Draws models that have a material, each in the way that it names.</summary>
/// <param name="shapes">Where their meshes are kept.</param>
/// <param name="traits">What else the shaders are asked for.</param>
internal sealed class MaterialPainter(ShapeShelf shapes, params string[] traits) : IDisposable
{
    private readonly Shelf<(string Way, bool HasCopies), Shader?> shaders = new(
        look => MakeShader(look.Way, look.HasCopies ? [.. traits, Trait.Copies] : traits));

    private readonly Shelf<PixelMap, MapTexture> maps = new(static map => new MapTexture(map));
    private readonly Shelf<Material, Copies> copies = new(static material => new Copies(material));

    public void Draw(Model model)
    {
        var material = model.Material!;

        var hasCopies = material.Buffers.Count > 0;

        if (model.Mesh == null || shaders.Get((material.Way, hasCopies)) is not { } shader)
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

        if (hasCopies)
        {
            shapes.Get(model.Mesh).Draw(copies.Get(material), shader);
            return;
        }

        shapes.Get(model.Mesh).Draw(new MeshPlacing(matrix, model.Tint));
    }

    public void Dispose()
    {
        shaders.Dispose();
        maps.Dispose();
        copies.Dispose();
    }

    private static Shader? MakeShader(string way, string[] traits)
    {
        if (Shader.Exists($"materials/{way}.frag"))
        {
            return WorldShader.Make("world", $"materials/{way}", traits);
        }

        Journal.Error($"There is no way \"{way}\" to draw a material");
        return null;
    }
}

using System.Numerics;
using Engine.Log;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Draws models that have a material, each in the way that it names.</summary>
/// <param name="traits">What else the shaders are asked for.</param>
internal sealed class MaterialPainter(ShapeShelf shapes, MapShelf maps, params string[] traits) : IDisposable
{
    private readonly Dictionary<string, Shader?> shaders = [];

    public void Draw(Model model)
    {
        var material = model.Material!;

        if (model.Mesh == null || Get(material.Way) is not { } shader)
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

        Shape.PlaceAt(new Placing(matrix, model.Tint));
        shapes.Get(model.Mesh).Draw();
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values)
        {
            shader?.Dispose();
        }
    }

    private Shader? Get(string way)
    {
        if (shaders.TryGetValue(way, out var shader))
        {
            return shader;
        }

        if (Shader.Exists($"materials/{way}.frag"))
        {
            shader = WorldShader.Make("world", $"materials/{way}", traits);
        }
        else
        {
            Journal.Error($"There is no way \"{way}\" to draw a material");
        }

        shaders[way] = shader;
        return shader;
    }
}

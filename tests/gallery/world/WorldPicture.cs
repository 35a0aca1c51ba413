using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Render;
using Shaftwell.Cameras;
using Shaftwell.Scene;
using SkiaSharp;

namespace Gallery;

/// <summary>Takes the picture of a place or a model, with the game's own camera, sun and colours.</summary>
internal static class WorldPicture
{
    public static void Take(Host host, Exhibit exhibit, Options options)
    {
        PlaceCamera(host, exhibit, options);
        using var window = new HiddenWindow(options.Width, options.Height);
        using var picture = new GamePicture(host, options.IsKept ?? false);
        host.Screen.Quality = options.Quality;
        using var bitmap = Strip.TakeIfAsked(host, options.Strip, Take);
        FlatPicture.Save(bitmap, options.File);

        SKBitmap Take()
        {
            picture.Draw(wait: true);
            return window.TakePicture();
        }
    }

    /// <summary>Shows all models when no place is asked for.</summary>
    private static void PlaceCamera(Host host, Exhibit exhibit, Options options)
    {
        var (low, high) = Bounds(host.Scene);
        var size = high - low;
        var aspect = options.Width / (float)options.Height;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(CameraRig.Tilt));
        var fitting = 0.54f * MathF.Max(size.X / aspect, size.Z * sin + size.Y * cos);

        // The player's own view never comes so near.
        if (exhibit.Spot != null)
        {
            Camera.Main?.Enabled = false;
        }

        var camera = new Camera { Size = options.HalfHeight ?? exhibit.HalfHeight ?? fitting };
        var rig = new SceneObject("Camera") { camera };
        rig.Rotation = Camera.LookingDown(CameraRig.Tilt);

        if (exhibit.Effect != null)
        {
            rig.Add(exhibit.Effect());
        }

        host.Scene.Add(rig);
        camera.LookAt((options.Spot ?? exhibit.Spot) is { } spot ? SiteMap.Ground(spot) : (low + high) / 2);
    }

    private static (Vector3 Low, Vector3 High) Bounds(SceneTree scene)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));

        foreach (var model in scene.All<Model>().Where(model => model.SceneObject.Name != "Ground"))
        {
            foreach (var vertex in model.Mesh?.Vertices ?? [])
            {
                var place = Vector3.Transform(vertex.Position, model.SceneObject.WorldMatrix);
                low = Vector3.Min(low, place);
                high = Vector3.Max(high, place);
            }
        }

        return (low, high);
    }
}

using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Desktop;

/// <summary>The bare island, until the game brings its own scene.</summary>
internal static class FirstScene
{
    public static void Begin(Host host)
    {
        using var scope = host.Enter();
        var camera = new Camera { Size = 50 };
        var rig = new SceneObject("Camera") { camera };
        rig.Rotation = Camera.LookingDown(50);
        host.Scene.Add(rig);
        camera.LookAt(SiteMap.ToWorld(new Vector2(-40, -40)));
        host.Scene.Add(new SiteLand { Position = SiteMap.Origin });
    }
}

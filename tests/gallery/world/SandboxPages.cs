using Engine;
using Engine.Assets;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>What somebody only wanted to try out.</summary>
internal static class SandboxPages
{
    private const int Stones = 4000;
    private const float Radius = 14;

    private static Mesh Stone => SharedMesh.Of(static mesh => mesh.Lump(0.2f, Paint.Gold));

    /// <summary>A house that has grown by three floors.</summary>
    public static SceneObject House()
    {
        var floors = new DynamicFloors
        {
            Floor = new Template("Floor", static () => Show(static mesh => mesh.Box(4, 1.5f, 3, 0xE8D6B0))),
            Roof = Show(static mesh => mesh.Box(4.6f, 0.5f, 3.6f, 0xC0512F)).At(0, 1, 0),
        };
        var house = new SceneObject("House") { floors, floors.Roof };
        Host.Current.Scene.Add(house);

        for (var i = 0; i < 3; i++)
        {
            floors.AddFloor();
        }

        return new SceneObject("Street");
    }

    public static SceneObject Crowd() =>
        new("Crowd") { new GPUInstancing { InstanceMesh = Stone, InstanceCount = Stones, Radius = Radius } };

    public static SceneObject Copies() => new("Crowd")
    {
        new RegularInstancing
        {
            Template = new Template("Stone", static () => new SceneObject { new Model { Mesh = Stone } }),
            Count = Stones,
            Radius = Radius,
        },
    };

    private static SceneObject Show(Action<MeshBuilder> draw) => new() { new Model { Mesh = SharedMesh.Of(draw) } };
}

using System.Numerics;
using Engine.Contacts;
using Engine.Meshes;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;

namespace EngineTests;

public sealed class ContactTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];
    private readonly SceneObject gate;

    public ContactTests()
    {
        gate = new SceneObject("gate") { Box(2, 2, 2), new Listener(calls) };
        test.Host.Scene.Add(gate);
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void PassingTriggerEntersStaysAndLeaves()
    {
        var lorry = Lorry(new Vector3(-3, 0, 0));
        test.Step();
        Assert.Empty(calls);

        lorry.Position = new Vector3(-1, 0, 0);
        test.Step(3);
        Assert.Equal(["gate enter body of lorry", "gate stay body of lorry", "gate stay body of lorry"], calls);

        lorry.Position = new Vector3(3, 0, 0);
        test.Step(2);
        Assert.Equal("gate leave body of lorry", calls[^1]);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void DestroyedOrSwitchedOffTriggerLeaves()
    {
        var first = Lorry(Vector3.Zero);
        var second = Lorry(Vector3.Zero);
        second.Name = "van";
        test.Step();
        calls.Clear();
        first.Destroy();
        second.Active = false;
        test.Step();
        Assert.Equal(["gate leave body of lorry", "gate leave body of van"], calls.Order());
    }

    [Theory]
    [InlineData(0, 1.9f, 0, true)]
    [InlineData(0, 2.1f, 0, false)]
    [InlineData(45, 2.3f, 0, true)]
    [InlineData(45, 1.9f, 1.9f, false)]
    [InlineData(45, 1.65f, 1.65f, true)]
    public void TurnedBoxesTouchWhereTheyAre(float yaw, float x, float z, bool touches)
    {
        var other = new SceneObject { Box(2, 2, 2) };
        other.Position = new Vector3(x, 0, z);
        other.Yaw = yaw;
        test.Host.Scene.Add(other);
        test.Step();
        Assert.Equal(touches, calls.Count > 0);
    }

    [Theory]
    [InlineData(1.9f, 0, true)]
    [InlineData(1.8f, 1.8f, false)]
    [InlineData(1.6f, 1.6f, true)]
    public void SphereTouchesABoxAtItsCorner(float x, float z, bool touches)
    {
        var ball = new SceneObject { new SphereCollider { Radius = 1, IsTrigger = true } };
        ball.Position = new Vector3(x, 0, z);
        test.Host.Scene.Add(ball);
        test.Step();
        Assert.Equal(touches, calls.Count > 0);
    }

    [Fact]
    public void RayFindsTheNearestColliderOfItsLayers()
    {
        var down = new Ray(new Vector3(0.2f, 10, 0.1f), -Vector3.UnitY);
        var ball = new SceneObject { new SphereCollider { Radius = 1 } };
        ball.Position = new Vector3(0, 4, 0);
        ball.Layer = "Components";
        test.Host.Scene.Add(ball);

        var contacts = test.Host.Contacts;
        Assert.Same(ball, contacts.Cast(down)?.Collider.SceneObject);
        Assert.Equal(1, contacts.Cast(down, "Default")!.Value.Point.Y, 0.001f);
        Assert.Equal(4.97f, contacts.Cast(down, "UI", "Components")!.Value.Point.Y, 0.01f);
        Assert.Null(contacts.Cast(down, "UI"));
        Assert.Null(contacts.Cast(down with { Direction = Vector3.UnitY }));
    }

    [Fact]
    public void RayHitsAMeshOnlyWhereItIs()
    {
        var builder = new MeshBuilder();
        builder.At(new Vector3(-2, 0, 0)).Ball(1, 0xffffff);
        builder.At(new Vector3(2, 0, 0)).Ball(1, 0xffffff);
        var balls = new SceneObject { new MeshCollider { Mesh = builder.Build() } };
        balls.Position = new Vector3(0, 0, 20);
        balls.Scale = new Vector3(2);
        test.Host.Scene.Add(balls);
        Assert.Null(test.Host.Contacts.Cast(new Ray(new Vector3(0, 9, 20), -Vector3.UnitY)));
        var hit = test.Host.Contacts.Cast(new Ray(new Vector3(4, 9, 20), -Vector3.UnitY));
        Assert.Equal(7, hit!.Value.Distance, 0.2f);
    }

    [Fact]
    public void CameraLetsThePlayerPointAtTheWorld()
    {
        var house = new SceneObject("house") { new BoxCollider { Size = new Vector3(4) } };
        house.Position = new Vector3(5, 0, 3);
        var camera = new Camera { Size = 20 };
        var eye = new SceneObject("eye") { camera };
        eye.Position = new Vector3(0, 40, 40);
        eye.Rotation = Looking.Along(new Vector3(0, -1, -1));
        test.Host.Scene.Add(house);
        test.Host.Scene.Add(eye);

        var point = camera.ToScreen(house.Position);
        Assert.True(point.X > test.Host.Screen.Width / 2 && point.Y > test.Host.Screen.Height / 2);
        Assert.Same(house, test.Host.Pointers.Find(point));
        Assert.Null(test.Host.Pointers.Find(point with { X = 20 }));
        var ray = camera.RayThrough(point);
        Assert.Equal(0, Vector3.Cross(house.Position - ray.Origin, ray.Direction).Length(), 0.01f);
    }

    [Fact]
    public void PlayerSeesThroughTheFirstCameraThatIsOn()
    {
        var (first, second) = (new Camera(), new Camera());
        test.Host.Scene.Add(new SceneObject("first") { first });
        test.Host.Scene.Add(new SceneObject("second") { second });
        Assert.Same(first, Camera.Main);
        first.Enabled = false;
        Assert.Same(second, Camera.Main);
        second.SceneObject.Destroy();
        Assert.Null(Camera.Main);
    }

    private static BoxCollider Box(float x, float y, float z) =>
        new() { Size = new Vector3(x, y, z), IsTrigger = true };

    private SceneObject Lorry(Vector3 position)
    {
        var lorry = new SceneObject("lorry") { new SceneObject("body") { Box(1, 1, 2) } };
        lorry.Position = position;
        test.Host.Scene.Add(lorry);
        return lorry;
    }

    private sealed class Listener(List<string> calls) : Component, IContactEnter, IContactStay, IContactLeave
    {
        public void ContactEntered(Collider other) => Record("enter", other);

        public void ContactStays(Collider other) => Record("stay", other);

        public void ContactLeft(Collider other) => Record("leave", other);

        private void Record(string call, Collider other) => calls.Add(
            $"{SceneObject.Name} {call} {other.SceneObject.Name} of {other.SceneObject.Parent?.Name}");
    }
}

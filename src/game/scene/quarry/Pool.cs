using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The stones of a layer. Those that lie nowhere wait here to be used again.</summary>
public sealed class Pool : SceneObject
{
    private const int Shapes = 6;

    private readonly Mesh[] templates;
    private readonly List<SceneObject> rocks = [];
    private readonly Queue<int> available = [];

    /// <param name="colour">Of the stones; every third one is ore.</param>
    /// <param name="ore">What the layer is dug for.</param>
    public Pool(Colour colour, Ink ore)
        : base("Rocks") =>
        templates =
        [
            .. Enumerable.Range(0, Shapes).Select(i =>
                SharedMesh.Of(Draw, i, i % 3 == 2 ? ore : new Ink(colour, Surface.Earth))),
        ];

    /// <summary>Lays a stone down.</summary>
    /// <returns>Its number, by which it is taken away again.</returns>
    public int SpawnObject(Vector3 worldPosition, float yaw)
    {
        var number = available.Count > 0 ? available.Dequeue() : Make();
        var rock = rocks[number];
        rock.Yaw = yaw;
        rock.WorldPosition = worldPosition;
        rock.Active = true;
        return number;
    }

    public void DeactivateObject(int number)
    {
        rocks[number].Active = false;
        available.Enqueue(number);
    }

    /// <summary>Stones lie a little beside their place, so that rows of them don't look like rows.</summary>
    private static void Draw(MeshBuilder mesh, int shape, Ink ink)
    {
        var size = 0.2f + (0.06f * shape);
        mesh.At(0.12f * (shape % 4), size * 0.35f, 0, yaw: 60 * shape)
            .Lump(size, size * 0.8f, size * 0.9f, ink, 0.2f, 0.8f);
    }

    private int Make()
    {
        var rock = new Part("Rock", templates[rocks.Count % Shapes], castsShadow: false, isStanding: true);
        rocks.Add(rock);
        Add(rock);
        return rocks.Count - 1;
    }
}

using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace EngineTests;

public class MeshBuilderTests
{
    public static TheoryData<string, Action<MeshBuilder>> RoundShapes => new()
    {
        { "box", mesh => mesh.Box(2, 3, 4, 0xFFFFFF, topWidth: 0.7f) },
        { "thin box", mesh => mesh.Box(2, 0.05f, 4, 0xFFFFFF) },
        { "cylinder", mesh => mesh.Cylinder(1, 2, 0xFFFFFF, topRadius: 0.5f, hasBase: true) },
        { "ball", mesh => mesh.Ball(1, 0xFFFFFF) },
        { "small lump", mesh => mesh.Lump(0.4f, 0xFFFFFF) },
        { "lump", mesh => mesh.Lump(2, 0xFFFFFF) },
        { "slab", mesh => mesh.Slab(Outlines.Round(4, 3, 0.5f), 0, 1, 0xFFFFFF) },
        { "slab drawn the other way", mesh => mesh.Slab([.. Outlines.Circle(2).Reverse()], 0, 1, 0xFFFFFF) },
        { "plate", mesh => mesh.Plate(Outlines.Circle(2), 0.5f, 0xFFFFFF) },
        { "mirrored plate", mesh => mesh.Stretch(-1, 1, 1).Plate(Outlines.Round(4, 3, 0.5f), 0.5f, 0xFFFFFF) },
        { "tube", mesh => mesh.Tube([new(0, 0, -1), new(0, 0, 1)], 0.5f, 0xFFFFFF) },
    };

    [Theory]
    [MemberData(nameof(RoundShapes))]
    public void FacesLookOutwards(string name, Action<MeshBuilder> draw)
    {
        var builder = new MeshBuilder();
        draw(builder.At(3, 1, -2, yaw: 30, pitch: 20, roll: 10, scale: 2));
        var mesh = builder.Build();
        var middle = (mesh.Low + mesh.High) / 2;

        foreach (var (a, b, c) in Triangles(mesh))
        {
            var face = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            var way = ((a.Position + b.Position + c.Position) / 3) - middle;
            Assert.True(Vector3.Dot(face, way) > -1e-4f, $"{name}: a face looks inwards");
            Assert.True(Vector3.Dot(face, a.Normal + b.Normal + c.Normal) > -1e-4f, $"{name}: a normal is turned");
        }
    }

    [Fact]
    public void OpeningsStayOpen()
    {
        var builder = new MeshBuilder();
        Vector2[] horseshoe =
        [
            new(0, 0), new(20, 0), new(20, 20), new(14, 20), new(14, 6), new(6, 6), new(6, 20), new(0, 20),
        ];
        builder.Slab(
            horseshoe,
            0,
            0.05f,
            0xFFFFFF,
            rim: 0,
            cuts: [Outlines.Circle(2, x: 3, z: 12), Outlines.Circle(1, x: 10, z: 3), Outlines.Circle(2, x: 17, z: 12)]);

        var covered = Triangles(builder.Build()).Sum(triangle =>
            Vector3.Cross(triangle.B.Position - triangle.A.Position, triangle.C.Position - triangle.A.Position).Y / 2);
        var circle = Outlines.SignedArea(Outlines.Circle(1));
        Assert.Equal(288 - (9 * circle), covered, 0.01);
    }

    [Fact]
    public void TheSameSeedGivesTheSameMesh()
    {
        Assert.Equal(Rock(5).Vertices, Rock(5).Vertices);
        Assert.NotEqual(Rock(5).Vertices, Rock(6).Vertices);

        static Mesh Rock(int seed)
        {
            var builder = new MeshBuilder(seed);
            builder.Lump(1, 0x886655);
            return builder.Build();
        }
    }

    [Fact]
    public void SquaresHoldTheWholeMesh()
    {
        var builder = new MeshBuilder();

        for (var i = 0; i < 10; i++)
        {
            builder.At(i * 5, 0, -i * 3).Box(1, 1, 1, 0xFFFFFF);
        }

        var squares = builder.BuildSquares(10);
        Assert.Equal(builder.Build().Indices.Length, squares.Sum(square => square.Indices.Length));
        Assert.All(squares, square => Assert.True(square.High.X - square.Low.X <= 12));
    }

    [Fact]
    public void WhatIsAttachedComesWithEachModelThatShowsTheMesh()
    {
        using var test = new TestHost();
        var builder = new MeshBuilder();
        builder.Box(1, 1, 1, 0xFFFFFF);
        builder.At(0, 2, 0, yaw: 90).At(0, 0, 3).Attach(static () => new SceneObject("Flag"));
        var mesh = builder.Build();
        SceneObject[] houses = [new("Left") { new Model { Mesh = mesh } }, new("Right") { new Model { Mesh = mesh } }];
        houses[1].Position = new Vector3(10, 0, 0);

        foreach (var house in houses)
        {
            test.Host.Scene.Add(house);
            var way = house.Find("Flag")!.WorldPosition - house.Position;
            Assert.True(Vector3.Distance(way, new Vector3(3, 2, 0)) < 0.01f);
        }
    }

    private static IEnumerable<(Vertex A, Vertex B, Vertex C)> Triangles(Mesh mesh)
    {
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            yield return (
                mesh.Vertices[mesh.Indices[i]],
                mesh.Vertices[mesh.Indices[i + 1]],
                mesh.Vertices[mesh.Indices[i + 2]]);
        }
    }
}

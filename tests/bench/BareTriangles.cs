using System.Numerics;
using Engine.Scene;
using Raylib_cs;
using Camera = Engine.Picture.Camera;
using Material = Raylib_cs.Material;
using Mesh = Raylib_cs.Mesh;
using Model = Engine.Picture.Model;

namespace Bench;

/// <summary>The triangles in view, in plain colours, drawn by the graphics library without the game's code.</summary>
internal sealed unsafe class BareTriangles : IDisposable
{
    private readonly Material material = Raylib.LoadMaterialDefault();
    private readonly List<(Mesh Mesh, Matrix4x4 Matrix)> meshes = [];
    private readonly Camera camera;

    public BareTriangles(SceneTree scene, Camera camera)
    {
        this.camera = camera;

        foreach (var model in scene.All<Model>().Where(model => model.IsSeen))
        {
            meshes.Add((Upload(model.Mesh!), Matrix4x4.Transpose(model.SceneObject.WorldMatrix)));
            Count += model.Mesh!.Indices.Length / 3;
        }
    }

    public int Count { get; }

    public void Draw()
    {
        var place = camera.SceneObject.WorldPosition;
        Rlgl.SetClipPlanes(1, 500);
        Raylib.ClearBackground(Color.SkyBlue);
        Raylib.BeginMode3D(new Camera3D(
            place,
            place + camera.SceneObject.WorldForward,
            Vector3.UnitY,
            2 * camera.Size,
            CameraProjection.Orthographic));

        foreach (var (mesh, matrix) in meshes)
        {
            Raylib.DrawMesh(mesh, material, matrix);
        }

        Raylib.EndMode3D();
    }

    public void Dispose()
    {
        foreach (var (mesh, _) in meshes)
        {
            Raylib.UnloadMesh(mesh);
        }
    }

    private static Mesh Upload(Engine.Picture.Mesh source)
    {
        // The library knows no more than 65,536 corners by number; larger meshes repeat them.
        var isSmall = source.Vertices.Length <= ushort.MaxValue;
        var corners = isSmall ? source.Vertices : [.. source.Indices.Select(index => source.Vertices[index])];
        var mesh = new Mesh { VertexCount = corners.Length, TriangleCount = source.Indices.Length / 3 };
        mesh.AllocVertices();
        mesh.AllocColors();

        for (var i = 0; i < corners.Length; i++)
        {
            mesh.VerticesAs<Vector3>()[i] = corners[i].Position;
            var colour = corners[i].Colour;
            mesh.ColorsAs<Color>()[i] =
                new Color((byte)(colour.Red * 255), (byte)(colour.Green * 255), (byte)(colour.Blue * 255), (byte)255);
        }

        if (isSmall)
        {
            mesh.AllocIndices();

            for (var i = 0; i < source.Indices.Length; i++)
            {
                mesh.IndicesAs<ushort>()[i] = (ushort)source.Indices[i];
            }
        }

        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}

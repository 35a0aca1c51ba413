using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>The gold quarry, its floor made of thousands of stones. Every few of them are gold.</summary>
internal static class PitRings
{
    private static readonly Ink[] Stones =
        [0xDEA777, 0xD0935F, 0xC68759, 0xE8BC8C, 0xB97850, 0xD79A6A, 0xCB8658, 0xE0A872, Paint.Gold];

    public static SceneObject Create()
    {
        var quarry = Quarry.Gold;
        var rings = new CareerLayerBuilder
        {
            InstanceMaterial = new Material("paint"),
            Meshes = [.. Enumerable.Range(0, Stones.Length).Select(number => SharedMesh.Of(DrawStone, number))],
            OffsetFiller = 0.36f,
            Radius = quarry.LayerRadius(0),
        };
        return new SceneObject("Stage")
        {
            new SitePage(quarryLayer: 0),
            new SceneObject("Rings") { rings }.At(SiteMap.Ground(quarry.Middle, quarry.LayerHeight(0))),
        };
    }

    private static void DrawStone(MeshBuilder mesh, int number)
    {
        var size = 0.17f + (0.015f * number);
        mesh.At(0, size * 0.2f, 0).Lump(size, size * 0.7f, size * 0.9f, Stones[number], 0.2f, 0.8f);
    }
}

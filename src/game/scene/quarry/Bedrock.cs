namespace Shaftwell.Scene;

/// <summary>What lies below the last layer of a quarry; nobody digs it.</summary>
public sealed class Bedrock : Structure
{
    public Bedrock(Quarry quarry)
        : base("Bedrock", SharedMesh.Of(Draw, quarry)) =>
        Position = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(Quarry.Layers));

    private static void Draw(MeshBuilder mesh, Quarry quarry) =>
        mesh.Slab(Outlines.Circle(quarry.LayerRadius(Quarry.Layers - 2), 40), 0, 0, quarry.Look.Bedrock, rim: 0);
}

using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>
/// Fills the ground of a pit with thousands of small things in rings. Each place shows one of several meshes, chosen by
/// chance.
/// </summary>
public sealed class CareerLayerBuilder : Component, IUpdate
{
    private readonly List<CareerMeshBuilder> builders = [];
    private bool isShared;

    public required Material InstanceMaterial { get; init; }

    public required IReadOnlyList<Mesh> Meshes { get; init; }

    /// <summary>From one ring to the next, and from thing to thing.</summary>
    public float OffsetFiller { get; set; } = 0.05f;

    /// <summary>From the object to the middle of the rings.</summary>
    public Vector3 OffsetPivot { get; init; }

    public float Radius { get; set; }

    public Colour Color { get; init; } = Colour.White;

    public bool Draw { get; init; } = true;

    /// <summary>Lays everything out anew in each frame, for whoever looks for the best numbers. All meshes are shown.</summary>
    public bool IsTuned { get; set; }

    public void Update()
    {
        if (IsTuned)
        {
            builders.ForEach(builder => builder.Adjust(Radius, OffsetFiller));
        }

        if (Draw)
        {
            builders.ForEach(builder => builder.Draw(force: false));
            ShareOut();
        }
    }

    protected override void Start()
    {
        var pivot = new Vector4(SceneObject.WorldPosition + OffsetPivot, 0);

        foreach (var mesh in Meshes)
        {
            var builder = new CareerMeshBuilder(mesh, InstanceMaterial, Color, Radius, OffsetFiller) { Pivot = pivot };
            SceneObject.Add(builder.Shown);
            builders.Add(builder);
        }
    }

    protected override void Destroyed() => builders.ForEach(static builder => builder.Release());

    /// <summary>Leaves each place to one of the meshes.</summary>
    private void ShareOut()
    {
        if (isShared)
        {
            return;
        }

        isShared = true;

        for (var place = CareerMeshBuilder.GetAmount(Radius, OffsetFiller) - 1; place >= 0; place--)
        {
            var chosen = Host.Current.Random.Next(builders.Count);

            for (var i = 0; i < builders.Count; i++)
            {
                if (i != chosen)
                {
                    builders[i].Hide(place);
                }
            }
        }
    }
}

using Engine.Assets;
using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>A house that grows by a floor with each press of V, and keeps its roof on top.</summary>
public sealed class DynamicFloors : Component, IUpdate
{
    private SceneObject first = null!;
    private float floorHeight;
    private int additionalFloorsCount;

    public required Template Floor { get; init; }

    public required SceneObject Roof { get; init; }

    public void Update()
    {
        if (Host.Current.Input.Typed.Contains('v'))
        {
            AddFloor();
        }
    }

    public void AddFloor()
    {
        additionalFloorsCount++;
        var floor = Floor.Create();
        SceneObject.Add(floor);
        floor.Position = first.Position + new Vector3(0, floorHeight * additionalFloorsCount, 0);
        Roof.Position += new Vector3(0, floorHeight, 0);
    }

    protected override void Wake()
    {
        first = Floor.Create();
        SceneObject.Add(first);
        var mesh = first.Get<Model>()!.Mesh!;
        floorHeight = (mesh.High.Y - mesh.Low.Y) * first.Scale.Y;
    }
}

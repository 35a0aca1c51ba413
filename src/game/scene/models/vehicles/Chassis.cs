using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A body on wheels. When it drives, the wheels turn and the body bobs a little.</summary>
public class Chassis : SceneObject
{
    /// <summary>With a usual window, wheels are about ten pixels high from here on.</summary>
    private const float EndOfNear = 0.05f;

    internal Chassis(string name, Mesh body, AxleLook wheels, params ReadOnlySpan<float> places)
        : base(name)
    {
        var axles = new Axle[places.Length];
        Body = new Part("Body", body);
        Add(Body);

        for (var i = 0; i < axles.Length; i++)
        {
            axles[i] = new Axle(wheels, places[i]);
            Add(axles[i]);
        }

        Add(new Driving(Body, axles));
        Add(new ManualLOD
        {
            Automatic = false,
            Levels =
            [
                new LevelOfDetail(EndOfNear, [.. axles.Select(axle => axle.Near)]),
                new LevelOfDetail(0, [.. axles.Select(axle => axle.Far)]),
            ],
        });
    }

    /// <summary>Makes a lorry, or something that drives like one.</summary>
    internal Chassis(string name, Action<MeshBuilder, TruckLook> draw, TruckLook look)
        : this(name, SharedMesh.Of(draw, look), look.Wheels, look.Axles) => Body.Equip(look.EquipCab());

    /// <summary>What rests on the wheels.</summary>
    public Part Body { get; }
}

using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A body on wheels that turn when it moves.</summary>
public class Chassis : Part
{
    internal Chassis(string name, Mesh body, AxleLook wheels, params ReadOnlySpan<float> places)
        : base(name, body)
    {
        var axles = new Axle[places.Length];

        for (var i = 0; i < axles.Length; i++)
        {
            axles[i] = new Axle(wheels, places[i]);
            Add(axles[i]);
        }

        Add(new RollingWheels(axles));
    }
}

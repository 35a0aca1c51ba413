using Engine.Contacts;
using Engine.Picture;

namespace Shaftwell.Ui;

/// <summary>An upright part of the canvas.</summary>
public readonly record struct Area(Vector2 Low, Vector2 High)
{
    public Vector2 Centre => (Low + High) / 2;

    public Vector2 Size => High - Low;

    public static Area Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    /// <summary>Where a thing is seen: a part of the interface, or something in the world.</summary>
    public static Area Of(SceneObject thing) => thing is Element element ? OfBox(element) : OfThing(thing);

    public Area With(Area other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    public Area MovedBy(Vector2 way) => new(Low + way, High + way);

    public Area Grow(float by) => new(Low - new Vector2(by), High + new Vector2(by));

    public bool Covers(Vector2 point) => Vector2.Clamp(point, Low, High) == point;

    /// <summary>Whether the player sees a place of the world there.</summary>
    public bool Shows(Vector3 place) => Camera.Main is { } camera && Covers(Host.Current.Canvas.FromWorld(place, camera));

    /// <summary>The shortest way to where another one covers it.</summary>
    public Vector2 WayInto(Area other) =>
        Vector2.Max(other.Low - Low, Vector2.Zero) + Vector2.Min(other.High - High, Vector2.Zero);

    /// <summary>How much of it the other one covers, in square units.</summary>
    public float Common(Area other)
    {
        var common = Vector2.Min(High, other.High) - Vector2.Max(Low, other.Low);
        return MathF.Max(0, common.X) * MathF.Max(0, common.Y);
    }

    /// <summary>What of it lies to the left and right of another one.</summary>
    public Area Beside(Area other) =>
        new(Low with { Y = MathF.Max(Low.Y, other.Low.Y) }, High with { Y = MathF.Min(High.Y, other.High.Y) });

    /// <summary>What of it lies above and below another one.</summary>
    public Area InColumnOf(Area other) =>
        new(Low with { X = MathF.Max(Low.X, other.Low.X) }, High with { X = MathF.Min(High.X, other.High.X) });

    private static Area OfBox(Element element)
    {
        // Every sign asks for it in every frame, so nothing is allocated here.
        var (size, place) = (element.ActualSize, element.WorldMatrix);
        var low = -element.Pivot * size;
        var first = Vector2.Transform(low, place);
        var second = Vector2.Transform(low + size, place);
        return new Area(Vector2.Min(first, second), Vector2.Max(first, second));
    }

    private static Area OfThing(SceneObject thing)
    {
        if (Camera.Main is not { } camera)
        {
            return default;
        }

        var (low, high) = BoundsOf(thing);
        var corners = Array.ConvertAll(
            [
                low, high, low with { X = high.X }, low with { Y = high.Y }, low with { Z = high.Z },
                high with { X = low.X }, high with { Y = low.Y }, high with { Z = low.Z },
            ],
            corner => Host.Current.Canvas.FromWorld(corner, camera));
        return new Area(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }

    /// <summary>The box that can be tapped; without one the thing is as large as its model.</summary>
    private static (Vector3 Low, Vector3 High) BoundsOf(SceneObject thing)
    {
        if (thing.GetBelow<Collider>() is { } collider)
        {
            return (collider.Low, collider.High);
        }

        if (thing.GetBelow<Model>() is { Mesh: { } mesh } model)
        {
            var place = model.SceneObject.WorldMatrix;
            var (first, second) = (Vector3.Transform(mesh.Low, place), Vector3.Transform(mesh.High, place));
            return (Vector3.Min(first, second), Vector3.Max(first, second));
        }

        return (thing.WorldPosition, thing.WorldPosition);
    }
}

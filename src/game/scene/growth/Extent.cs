using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// The box around what the player sees. The corners of a single thing are told from the place where that is, those of several in the world.
/// </summary>
public readonly record struct Extent(Vector3 Low, Vector3 High)
{
    public Vector3 Middle => (Low + High) / 2;

    public Vector3 Size => High - Low;

    /// <summary>
    /// What stands on the ground counts, and a pillar goes far below it. A sign takes no room there, and for a moment of joy nothing is larger.
    /// </summary>
    public static Extent Of(IImproved thing) => Measure(thing, thing.SceneObject.GetAllBelow<Model>(), default);

    /// <summary>The same for what has just come to a thing only; none if that has grown without a new part.</summary>
    /// <param name="thing">The thing.</param>
    /// <param name="bearer">What bears the new part, and moves it; without one the thing itself.</param>
    public static Extent? OfNewest(IImproved thing, out SceneObject bearer)
    {
        var extras = thing.SceneObject.GetAllBelow<Extra>().FindAll(static extra => extra.IsNew);
        bearer = extras is [{ Parent: { } arm }, ..] ? arm : thing.SceneObject;
        var extent = Measure(thing, [.. extras.SelectMany(static extra => extra.GetAllBelow<Model>())], new(new(float.MaxValue), new(float.MinValue)));
        return extent.Low.X < extent.High.X ? extent : null;
    }

    /// <param name="thing">Whose parts they are.</param>
    /// <param name="parts">What counts of it.</param>
    /// <param name="whole">What counts in any case.</param>
    private static Extent Measure(IImproved thing, List<Model> parts, Extent whole)
    {
        var (place, seen) = (thing.PlaceIn(0), thing.SceneObject);
        var leaps = seen.GetAllBelow<Bounce>().FindAll(static leap => leap.IsRunning);
        leaps.ForEach(static leap => leap.Rest());
        var ground = seen.WorldPosition.Y;

        // With each purchase it is asked for several times, and a machine has thousands of corners.
        foreach (var part in parts)
        {
            if (part is not { IsRunning: true, CastsShadow: true, Mesh: { } mesh } || IsOld(part.SceneObject))
            {
                continue;
            }

            var matrix = FindPlace(part.SceneObject);

            foreach (var corner in mesh.Vertices)
            {
                var spot = Vector3.Transform(corner.Position, matrix);

                if (spot.Y >= ground)
                {
                    whole = new(Vector3.Min(whole.Low, spot - place), Vector3.Max(whole.High, spot - place));
                }
            }
        }

        leaps.ForEach(static leap => leap.Update());
        return whole;
    }

    public static Extent Around(params IReadOnlyCollection<Vector3> corners) => new(corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));

    /// <summary>The corner next to the player, and the one farthest from him.</summary>
    public (Vector3 Foot, Vector3 Top) At(Vector3 place) =>
        (place + Low with { Z = High.Z }, place + High with { Z = Low.Z });

    /// <summary>The middle of its upper edge, as the player sees it from the side.</summary>
    public Vector3 HeadAt(Vector3 place) => place + new Vector3((Low.X + High.X) / 2, High.Y, Low.Z);

    /// <summary>The middle of its lower edge, likewise.</summary>
    public Vector3 FootAt(Vector3 place) => place + new Vector3((Low.X + High.X) / 2, Low.Y, High.Z);

    /// <summary>Whether it stands around a house, and did so before the latest purchase.</summary>
    private static bool IsOld(SceneObject part) => part.GetAbove<Belonging>() is { IsNew: false };

    /// <summary>What has just come is still in the air, with its flags and all that moves on it.</summary>
    private static Matrix4x4 FindPlace(SceneObject part) =>
        part.GetAbove<Extra>() is { } extra && Matrix4x4.Invert(extra.WorldMatrix, out var toExtra)
            ? part.WorldMatrix * toExtra * extra.Goal
            : part.WorldMatrix;
}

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
    public static Extent Of(IImproved thing)
    {
        var (place, seen, whole) = (thing.PlaceIn(0), thing.SceneObject, default(Extent));
        var leaps = seen.GetAllBelow<Bounce>().FindAll(static leap => leap.IsRunning);
        leaps.ForEach(static leap => leap.Rest());
        var ground = thing.Ground;

        // With each purchase it is asked for several times, and a machine has thousands of corners.
        foreach (var part in seen.GetAllBelow<Model>())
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

    /// <summary>Of a part alone where it is now, also in the air. Its corners are told from the middle.</summary>
    internal static Extent Of(Extra part)
    {
        var matrix = part.WorldMatrix;
        var extent = Around([.. part.Get<Model>()!.Mesh!.Vertices.Select(corner => Vector3.Transform(corner.Position, matrix))]);
        return new(extent.Low - extent.Middle, extent.High - extent.Middle);
    }

    /// <summary>Whether it stands around a house, and did so before the latest purchase.</summary>
    private static bool IsOld(SceneObject part) => part.GetAbove<Belonging>() is { IsNew: false };

    /// <summary>What has just come is still in the air, with its flags and all that moves on it.</summary>
    private static Matrix4x4 FindPlace(SceneObject part) =>
        part.GetAbove<Extra>() is { } extra && Matrix4x4.Invert(extra.WorldMatrix, out var toExtra)
            ? part.WorldMatrix * toExtra * extra.Goal
            : part.WorldMatrix;
}

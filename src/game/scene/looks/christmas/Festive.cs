using Engine.Assets;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Dresses any model for Christmas. Nothing is drawn anew: snow, lamps and ornaments find their own places.
/// </summary>
public static class Festive
{
    private static readonly Ink Candlelight = new(0xFFC56A, Surface.Glow, 0.56f);

    /// <summary>The same model in its best clothes.</summary>
    public static Template Dress(Template plain) => new($"Christmas {plain.Name}", () => Dress(plain.Create()));

    /// <summary>Dresses a model that has not joined the scene yet.</summary>
    public static T Dress<T>(T thing)
        where T : SceneObject
    {
        foreach (var model in thing.GetAllBelow<Model>())
        {
            // Snow lies on houses only: machines work all day, and vehicles lose it on the way.
            if (model is { IsStanding: true, SceneObject: Structure })
            {
                model.Mesh = SharedMesh.Of(DrawHouse, model.Mesh!);
            }
            else
            {
                model.Mesh = DressVehicle(model.Mesh!);
                (model.SceneObject as Extra)?.Clothes = DressVehicle;
            }
        }

        return thing;
    }

    private static Mesh DressVehicle(Mesh plain) => plain.Hooks.Count == 0 ? plain : SharedMesh.Of(DrawVehicle, plain);

    private static void DrawHouse(MeshBuilder mesh, Mesh plain)
    {
        mesh.Stamp(WithLitWindows(plain));
        var roofs = new Roofs(plain);
        var eaves = new List<Eave>();

        foreach (var roof in roofs.Fields.Where(roofs.HoldsSnow))
        {
            var snow = new SnowBlanket(roofs.Points, roof);
            mesh.Stamp(snow.Mesh);
            eaves.AddRange(snow.Eaves);
        }

        mesh.HangLamps(eaves);
        mesh.Adorn(plain);
    }

    private static void DrawVehicle(MeshBuilder mesh, Mesh plain)
    {
        mesh.Stamp(plain);
        mesh.Adorn(plain);
    }

    /// <summary>Adds the ornaments, and everything that moves on the plain mesh.</summary>
    private static void Adorn(this MeshBuilder mesh, Mesh plain)
    {
        foreach (var (kind, place) in plain.Hooks)
        {
            if (kind == Hooks.Head)
            {
                mesh.Under(place).Hat();
            }
            else
            {
                mesh.Under(place).Wreath();
            }
        }

        foreach (var (place, create) in plain.Attachments)
        {
            mesh.Under(place).Attach(create);
        }
    }

    private static Mesh WithLitWindows(Mesh plain) => new(
        [
            .. plain.Vertices.Select(static corner => corner.Surface == Surface.Glass
                ? corner with
                {
                    Colour = Candlelight.Colour, Surface = Candlelight.Surface, Strength = Candlelight.Strength,
                }
                : corner),
        ],
        plain.Indices);
}

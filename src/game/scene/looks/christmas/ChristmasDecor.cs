using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What stands around the gold line at Christmas only, in the warm light of its lamps.</summary>
public sealed class ChristmasDecor : Part
{
    /// <summary>The blue hour: little is left of the sun, and every lamp shines.</summary>
    public static readonly DayColours BlueHour = new(
        new Vector3(1, 0.66f, 0.56f) * 0.84f,
        new Vector3(0.41f, 0.52f, 1.12f) * 0.88f,
        new Vector3(0.62f, 0.58f, 1) * 0.42f);

    /// <summary>Between the foundry and the warehouse, where everybody sees it.</summary>
    public static readonly Vector3 Tree = new(-44.6f, 0.4f, -1.6f);

    private static readonly Vector3 SecondTree = new(-17.4f, 0.4f, 9.4f);

    /// <summary>Posts with strings of lamps between them: one row before the pit, one behind the road.</summary>
    private static readonly Vector2[][] Posts =
    [
        [new(-67, -46), new(-58.6f, -46.4f), new(-49.5f, -46.9f), new(-40.6f, -46.6f)],
        [new(-53.5f, -16.6f), new(-45.5f, -16.4f), new(-37.4f, -16.6f), new(-29, -17.4f)],
    ];

    private static readonly (float X, float Z, float Yaw, float Size, Ink Paper, Ink Ribbon)[] Gifts =
    [
        (-42.4f, 0.2f, 20, 0.95f, Paint.Red, Paint.White), (-43.6f, 1.3f, -15, 0.75f, Paint.Sky, Paint.White),
        (-15.2f, 10.6f, 20, 1.05f, Palette.Gold.Noble, Paint.White), (-16.4f, 11.8f, -10, 0.8f, Palette.Gold.Cool, Paint.Red),
    ];

    public ChristmasDecor()
        : base("Christmas", SharedMesh.Of(Draw), isStanding: true)
    {
        Add(Shine(Tree + new Vector3(0, 2, 2.4f), 1.1f, 4.4f));
        Add(Shine(SecondTree + new Vector3(0, 2, 2.4f), 1.1f, 4.4f));

        foreach (var lamp in LandMeshes.StreetLamps(HaulRoads.GoldLorry))
        {
            Add(Shine(SiteMap.Ground(lamp, height: 1.4f), 1.6f, 4.1f));
        }
    }

    private static SceneObject Shine(Vector3 place, float strength, float reach) =>
        new SceneObject("Shine")
        {
            new Light { Colour = new Colour(1, 0.56f, 0.2f), Strength = strength, Reach = reach },
        }.At(place);

    private static void Draw(MeshBuilder mesh)
    {
        mesh.At(Tree, scale: 0.86f).ChristmasTree();
        mesh.At(SecondTree, scale: 0.86f).ChristmasTree();

        foreach (var (x, z, yaw, size, paper, ribbon) in Gifts)
        {
            mesh.At(x, Tree.Y, z, yaw, scale: size).Gift(paper, ribbon);
        }

        foreach (var row in Posts)
        {
            DrawRow(mesh, row);
        }
    }

    private static void DrawRow(MeshBuilder mesh, Vector2[] row)
    {
        const float height = 4.2f;
        const float hook = height - 0.2f;

        foreach (var post in row)
        {
            mesh.At(SiteMap.Ground(post)).Cylinder(0.13f, height, Paint.Charcoal, segments: 6);
            mesh.At(SiteMap.Ground(post, height)).Ball(0.22f, Paint.Gold, 6, 4);
        }

        foreach (var (from, to) in row.Zip(row.Skip(1)))
        {
            mesh.LampString(SiteMap.Ground(from, hook), SiteMap.Ground(to, hook));
        }
    }
}

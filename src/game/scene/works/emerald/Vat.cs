namespace Shaftwell.Scene;

/// <summary>An open tank. One looks down at what is in it.</summary>
public sealed class Vat : Part
{
    private const float Bottom = 0.45f;
    private const float Top = 1.9f;

    private readonly Part liquid;
    private readonly StoreLevel level;

    public Vat()
        : base("Vat", SharedMesh.Of(Draw), isStanding: true)
    {
        liquid = new Part("Liquid", SharedMesh.Of(DrawLiquid), new Vector3(0, Bottom, 0), castsShadow: false);
        level = new StoreLevel(fill => liquid.Position = new Vector3(0, float.Lerp(Bottom, Top, fill), 0));
        Add(liquid);
        Add(level);
        Add(Equipment.Hoops(1, Palette.Emerald, new Vector3(0, 0.5f, 0), 1.36f, 0.46f));
        Add(Equipment.GoldFlag(new Vector3(-1.4f, 0, -1.2f), 2));
    }

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Fill
    {
        set => level.Fill = value;
    }

    private static void Draw(MeshBuilder mesh) => mesh.Lathe(
        [
            (1.5f, 0), (1.5f, 0.4f), (1.35f, 0.45f), (1.35f, 1.9f), (1.5f, 1.95f), (1.5f, 2.2f), (1.25f, 2.2f),
            (1.25f, 0.4f), (0, 0.4f),
        ],
        band => band switch { < 2 => Paint.DarkSteel, 2 => Palette.Emerald.Sign, < 6 => Paint.White, _ => Paint.Charcoal },
        segments: 14);

    private static void DrawLiquid(MeshBuilder mesh) =>
        mesh.Cylinder(1.24f, 0.1f, Palette.Emerald.Treasure, rim: 0, segments: 14);
}

namespace Shaftwell.Scene;

/// <summary>What tells the levels of lorries and tankers apart.</summary>
/// <param name="Body">Their colour.</param>
/// <param name="Trim">The colour of bumper and fittings.</param>
/// <param name="Wheels">They grow from level to level.</param>
/// <param name="HasThirdAxle">For heavy loads.</param>
/// <param name="CabHeight">From the hood to the roof.</param>
/// <param name="Boards">How high the sides of the bed are.</param>
/// <param name="Exhausts">None, one, or one on each side.</param>
internal sealed record TruckLook(
    Ink Body,
    Ink Trim,
    AxleLook Wheels,
    bool HasThirdAxle,
    float CabHeight,
    float Boards,
    int Exhausts)
{
    /// <summary>Where the axles are along the vehicle.</summary>
    public float[] Axles => HasThirdAxle ? [1.95f, -1.1f, -2.2f] : [1.95f, -1.7f];

    public static TruckLook Of(Palette palette, int level) => level switch
    {
        0 => new(palette.FirstTruck, Paint.White, Tyres(0.52f), false, 1, 0.3f, 0),
        1 => new(palette.SecondTruck, Paint.White, Tyres(0.54f), true, 1.05f, 0.38f, 0),
        2 => new(palette.Cool, Paint.White, Tyres(0.56f), true, 1.1f, 0.46f, 1),
        3 => new(palette.Noble, palette.Bright, Tyres(0.58f), true, 1.15f, 0.54f, 2),
        _ => new(Paint.White, Paint.Gold, Tyres(0.6f) with { Hub = Paint.Gold }, true, 1.2f, 0.6f, 2),
    };

    /// <summary>The frame and everything in front of the load.</summary>
    public void DrawFront(MeshBuilder mesh)
    {
        mesh.At(0, 0.55f, 0).Box(1.3f, 0.42f, 5.6f, Paint.Charcoal, 0);

        var cab = mesh.At(0, 0, 2.15f);
        cab.At(0, 0.7f, 0).Box(2.3f, 0.8f, 1.6f, Body, 0.2f);
        cab.At(0, 1.4f, 0).Cab(2.25f, CabHeight, 1.5f, Body);
        cab.At(0, 0.5f, 0.75f).Box(2.45f, 0.4f, 0.42f, Trim, 0.14f);
        cab.At(0, 0.98f, 0.78f).Grille(0.85f, 0.34f);
        cab.At(0, 1.12f, 0.78f).Headlights(1.56f, 0.22f);

        foreach (var side in cab.BothSides().Take(Exhausts))
        {
            side.At(1.02f, 1.6f, -0.92f).Exhaust(1.5f);
        }
    }

    /// <summary>What the cab gets from the player.</summary>
    public IEnumerable<Extra> EquipCab() => VehicleEquipment.Roof(new Vector3(0, 1.64f + CabHeight, 2.15f), new Vector2(2.25f, 1.5f));

    private static AxleLook Tyres(float radius) => new(radius, 0.52f, 2.1f, Paint.White);
}

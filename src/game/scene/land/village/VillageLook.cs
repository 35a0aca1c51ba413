namespace Shaftwell.Scene;

/// <summary>What a season makes of the miners' village.</summary>
/// <param name="Shelter">Draws what they sleep in at first.</param>
/// <param name="Wall">Of all that they build.</param>
/// <param name="Roof">What the sky sees of it.</param>
/// <param name="Trim">Doors, stripes and cloth.</param>
internal sealed record VillageLook(Action<MeshBuilder> Shelter, Ink Wall, Ink Roof, Ink Trim)
{
    /// <summary>Lies under everything that is to last.</summary>
    public static readonly Ink Stone = 0xB9A99A;
}

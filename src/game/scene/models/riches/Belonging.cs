namespace Shaftwell.Scene;

/// <summary>Something that a building has gathered around itself.</summary>
public sealed class Belonging : Extra
{
    /// <summary>So high it can become without hiding its house.</summary>
    private const int MostStoreys = 4;

    /// <param name="order">When it comes, from 1.</param>
    /// <param name="draw">One of the pieces of its kind, with so many storeys.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Seen from the building.</param>
    public Belonging(int order, Action<MeshBuilder, Palette, int> draw, Palette palette, Vector3 place = default)
        : base(order, MostStoreys, Storeys(draw, palette), place, isStanding: true) => Room = new Vector3(0.3f);
}

namespace Shaftwell.Scene;

/// <summary>Something that a building has gathered around itself.</summary>
public sealed class Belonging : Extra
{
    /// <param name="order">When it comes, from 1.</param>
    /// <param name="draw">One of the pieces of its kind, with so many storeys.</param>
    /// <param name="storeys">So high it can become.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Seen from the building.</param>
    public Belonging(int order, Action<MeshBuilder, Palette, int> draw, int storeys, Palette palette, Vector3 place = default)
        : base(order, storeys, Storeys(draw, () => palette.OfRank), place, isStanding: true) => Room = new Vector3(0.3f);
}

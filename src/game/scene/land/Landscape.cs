using System.Numerics;

namespace Shaftwell.Scene;

/// <summary>A part of the island with a character of its own. What it looks like is up to the season.</summary>
internal sealed class Landscape
{
    /// <summary>Everything between the borders of the others.</summary>
    public static readonly Landscape Grassland = new();

    public static readonly Landscape Snow = new() { Border = Borders.Diamond };

    public static readonly Landscape RedDesert = new() { Border = Borders.Ruby };

    public static readonly Landscape Jungle = new() { Border = Borders.Emerald };

    public static readonly IReadOnlyList<Landscape> All = [Grassland, Snow, RedDesert, Jungle];

    public IReadOnlyList<Vector2>? Border { get; private init; }

    public static Landscape Of(SiteLine line) => line switch
    {
        SiteLine.Diamond => Snow,
        SiteLine.Ruby => RedDesert,
        SiteLine.Emerald => Jungle,
        _ => Grassland,
    };
}

using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>What a line has on the island besides its roads: while it waits to be bought, and afterwards.</summary>
/// <param name="Line">Buildings that grow with the game are not listed: whoever knows their level puts them up.</param>
internal sealed record LineSite(SiteLine Line)
{
    /// <summary>Where the padlock lies that one buys it with.</summary>
    public Place? Lock { get; init; }

    public Place? Board { get; init; }

    /// <summary>Where the first miners wait for the mine to be bought, out of everybody's way afterwards.</summary>
    public Place? Miners { get; init; }

    /// <summary>Plots that are marked with string until something stands there.</summary>
    public IReadOnlyList<Place> EmptyPlots { get; init; } = [];

    /// <summary>Where young plants take over until people come: middle and size.</summary>
    public IReadOnlyList<Place> WildPlaces { get; init; } = [];

    /// <summary>Ways into a hill, boarded up at first, and the width of each.</summary>
    public IReadOnlyList<(Place Place, float Radius)> Portals { get; init; } = [];

    /// <summary>Makes what stands there from the first day on and never changes.</summary>
    public Func<IEnumerable<SceneObject>> Works { get; init; } = () => [];
}

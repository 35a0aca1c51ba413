namespace Shaftwell.Scene;

/// <summary>The colours of a landscape, and what grows there.</summary>
internal sealed class LandLook
{
    public required Ink Soil { get; init; }

    /// <summary>What covers the soil: grass, snow or sand.</summary>
    public required Ink Lawn { get; init; }

    /// <summary>The same on every other step of the hills.</summary>
    public required Ink HighLawn { get; init; }

    public required Ink LawnSide { get; init; }

    public required Ink Cliff { get; init; }

    /// <summary>Stamped earth.</summary>
    public Ink Road { get; init; }

    /// <summary>Where the wheels run.</summary>
    public Ink Rut { get; init; }

    /// <summary>Along roads of stamped earth.</summary>
    public Ink Kerb { get; init; } = 0xE4CDAA;

    /// <summary>What covers the ledges of steep rock, if anything does.</summary>
    public Ink? Ledge { get; init; }

    /// <summary>What grows in clumps; the more often something is named, the more there is of it.</summary>
    public required IReadOnlyList<Species> Wood { get; init; }

    /// <summary>What grows between the clumps.</summary>
    public IReadOnlyList<Species> Meadow { get; init; } = [];

    /// <summary>What comes first where nobody works yet.</summary>
    public required IReadOnlyList<Species> Young { get; init; }

    /// <summary>What lines the sunny beaches.</summary>
    public Species Shore { get; init; } = Plants.Palm;

    /// <summary>What lies on the soil.</summary>
    public required Species Stones { get; init; }
}

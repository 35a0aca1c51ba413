using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// What a season makes of the island: all colours and plants, and a few things that come with it. The lie of the land
/// and whatever people have built are the same in each.
/// </summary>
internal sealed partial class Climate
{
    private const float LawnHeight = 0.4f;

    private readonly Dictionary<Landscape, LandLook> looks = [];
    private readonly Dictionary<Quarry, QuarryLook> pits = [];

    private Climate()
    {
    }

    public DayColours Day { get; private init; } = DayColours.Summer;

    /// <summary>Is laid over the colours that the sea has by itself.</summary>
    public Ink Water { get; private init; } = new(0xFFFFFF, Surface.Water);

    public Ink Beach { get; private init; } = Island.Sand;

    /// <summary>Draws the strip that the gold dumpers drive around, from its middle.</summary>
    public required Action<MeshBuilder> Verge { get; init; }

    /// <summary>What stands on the lawns for this season only. Nothing grows within its yard.</summary>
    public IReadOnlyList<(Place Place, Action<MeshBuilder> Draw)> Sights { get; private init; } = [];

    public required VillageLook Village { get; init; }

    /// <summary>Draws what lies on the water around the island.</summary>
    public Action<MeshBuilder> Drift { get; private init; } = static _ => { };

    /// <summary>Landscapes that the season leaves alone look as they do in summer.</summary>
    public LandLook this[Landscape landscape]
    {
        get => looks.GetValueOrDefault(landscape) ?? Grass.looks[landscape];
        private init => looks[landscape] = value;
    }

    /// <summary>The same for the pits.</summary>
    public QuarryLook this[Quarry quarry]
    {
        get => pits.GetValueOrDefault(quarry, quarry.Look);
        private init => pits[quarry] = value;
    }

    public static Climate Of(Season season) => season switch
    {
        Season.Desert => Desert,
        Season.Winter => Winter,
        _ => Grass,
    };

    /// <summary>A place on the lawns for something that comes only with a season or a rank.</summary>
    public static Place OnLawn(float x, float z, float yaw, float yard, float scale = 1) =>
        new(x, z, yaw, scale) { Height = LawnHeight, Yard = yard };
}

using Engine;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>
/// The whole island: everything that stands and doesn't grow with the game. Its parent stands at
/// <see cref="SiteMap.Origin"/>, so that everything below uses the coordinates of the map.
/// </summary>
public sealed class SiteLand : SceneObject
{
    private readonly Dictionary<SiteLine, LineLand> lines = [];

    /// <param name="builtLines">The lines that the player owns besides gold.</param>
    public SiteLand(params IEnumerable<SiteLine> builtLines)
        : base("Land")
    {
        var owned = builtLines.Append(SiteLine.Gold).ToHashSet();
        Add(new LandPiece("Ground", LandMeshes.Ground));
        Add(new LandPiece("Scenery", LandMeshes.Scenery));

        foreach (var line in Enum.GetValues<SiteLine>())
        {
            lines[line] = new LineLand(line, owned.Contains(line));
            Add(lines[line]);
        }

        Add(Places.HeadFrame.Put(new HeadFrame(Palette.Gold.Warm)));
    }

    /// <summary>The land of a line, to be built or to wait.</summary>
    public LineLand this[SiteLine line] => lines[line];

    /// <summary>Draws the island beside the game, so that making the land afterwards holds nobody up.</summary>
    public static Task Prepare() => Host.Current.Background.Run(() => new SiteLand());
}

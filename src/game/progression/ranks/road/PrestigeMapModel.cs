using Shaftwell.Scene;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>The road of ranks: one tile a rank, in the land that the player crosses before he gets there.</summary>
public sealed class PrestigeMapModel(DynamicEnvironmentModel dynamicEnvironmentModel) : Model
{
    /// <summary>Seconds before the road moves on to the next rank.</summary>
    public const float DelayAnimation = 1.8f;

    /// <summary>Seconds in which it moves.</summary>
    public const float PlayAnimation = 3;

    private const int TileCount = 32;

    /// <summary>How many different tiles a land has for each side.</summary>
    private const int PlainTiles = 3;

    /// <summary>The number that stands for the border between two lands.</summary>
    private const int Border = 4;

    private readonly List<PrestigeMapData> tiles = [];

    /// <summary>All tiles, rank 0 first.</summary>
    public IReadOnlyList<PrestigeMapData> GetMapList() => tiles;

    [PostConstruct]
    public void Begin()
    {
        var counter = 1;
        var previousSeason = Season.None;

        for (var rank = 0; rank < TileCount; rank++)
        {
            var season = dynamicEnvironmentModel.GetSeason(Math.Max(0, rank - 1));

            if (season != previousSeason)
            {
                previousSeason = season;
                counter = 1;
            }
            else if (dynamicEnvironmentModel.GetSeason(rank) != season)
            {
                counter = Border;
            }
            else if (counter > PlainTiles)
            {
                counter = 1;
            }

            var isLeft = rank % 2 == 0;
            tiles.Add(new PrestigeMapData(rank, isLeft, season, GetSpriteKey(counter, isLeft, season)));
            counter++;
        }
    }

    private static string GetSpriteKey(int counter, bool isLeft, Season season)
    {
        var side = isLeft ? "left" : "right";
        var land = season.ToString().ToLowerInvariant();
        return counter == Border ? $"{land}_tile_{side}_transition" : $"{land}_tile_{counter}_{side}";
    }

    /// <param name="Level">The rank.</param>
    /// <param name="IsLeft">On which side of the road its point lies.</param>
    /// <param name="Season">The land.</param>
    /// <param name="SpriteKey">Its picture among those of the map.</param>
    public sealed record PrestigeMapData(int Level, bool IsLeft, Season Season, string SpriteKey)
    {
        public Sprite Sprite => new("map", SpriteKey);
    }
}

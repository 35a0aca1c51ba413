using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Knows the season of each rank. The seasons come back every thirteen ranks.</summary>
public sealed class DynamicEnvironmentModel(IMiningPlayerModel playerModel, SkinPackModel skinPackModel)
    : Model, ISeasonService
{
    private const int Cycle = 13;
    private const int LastOfGrass = 4;
    private const int LastOfDesert = 8;

    private Season currentSeason = Season.None;
    private Season previousSeason = Season.None;
    private bool isAhead;

    /// <summary>Raised with the next season while something hides the site: time to get ready.</summary>
    public Event<Season> Coming { get; } = new();

    /// <summary>Raised when the site is to show the land of the next rank already, and when it is to come back from there.</summary>
    public Event Moved { get; } = new();

    /// <summary>The rank whose site is shown: for a moment it is ahead of the player's.</summary>
    public int ShownRank => playerModel.Level + (isAhead ? 1 : 0);

    /// <summary>What the site showed when the player left, before he is restored.</summary>
    public static Season PeekSeason() => GetSeasonToShow(
        PlayerSave.PeekLevel(),
        SaveService.Peek<SkinPackSettingsSave>("SkinPackSettings.data")?.CurrentSkinPack ?? SkinPackName.Default);

    /// <summary>How many ranks of a land the player has seen with this one. In the first land a rank 0 counts, which nobody has.</summary>
    public static int CountRanksInLand(int level) => FindLand(level).Rank;

    /// <summary>In how many lands the player has come as far as that, up to a rank of his.</summary>
    public static int CountLands(int level, int ranksInLand) =>
        Enumerable.Range(0, level + 1).Count(rank => CountRanksInLand(rank) == ranksInLand);

    public Season GetSeason(int level) => FindLand(level).Season;

    public int GetSeason() => (int)currentSeason;

    /// <summary>Whether a rank begins in another land than the one before it ends in. The first land is new, too.</summary>
    public bool BringsNewLand(int rank) => rank == 1 || SeasonToShow(rank) != SeasonToShow(rank - 1);

    /// <summary>Works out what the site should show now.</summary>
    public void UpdateSeason() =>
        currentSeason = SeasonToShow(ShownRank);

    /// <summary>Lets the site get ready for a rank, beside the game. To be called as soon as a rank-up is on its way.</summary>
    public void PrepareSeason(int level) => Coming.Raise(SeasonToShow(level));

    /// <summary>
    /// Lets the land of the next rank come before the rank itself. To be called when the site is hidden until then: so there
    /// is time to paint it, and the feast before it goes on moving.
    /// </summary>
    public void GoAhead() => Move(true);

    /// <summary>The site shows the land of the player's rank again. He has reached the next one, or never will.</summary>
    public void StayWithRank() => Move(false);

    /// <summary>Whether the scenery still shows another season.</summary>
    public bool CanChangeSeason() => currentSeason != previousSeason;

    /// <summary>Notes that the scenery shows the present season.</summary>
    public void UpdatePreviousSeason() => previousSeason = currentSeason;

    private Season SeasonToShow(int level) => GetSeasonToShow(level, skinPackModel.CurrentSkinPack);

    private void Move(bool ahead)
    {
        if (isAhead != ahead)
        {
            isAhead = ahead;
            Moved.Raise();
        }
    }

    /// <summary>A look of the site may bring its own season, whatever the rank.</summary>
    private static Season GetSeasonToShow(int level, SkinPackName look) => SkinPackSo.Of(look).Season ?? FindLand(level).Season;

    private static (Season Season, int Rank) FindLand(int level) => (level % Cycle) switch
    {
        <= LastOfGrass and var rank => (Season.Grass, rank + 1),
        <= LastOfDesert and var rank => (Season.Desert, rank - LastOfGrass),
        var rank => (Season.Winter, rank - LastOfDesert),
    };
}

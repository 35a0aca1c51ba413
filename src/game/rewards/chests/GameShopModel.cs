using Contexts.Injection;
using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>The chests that the shop offers.</summary>
public interface IGameShopModel
{
    IReadOnlyList<ChestInventoryItem> Items { get; set; }

    /// <summary>Whether the player's rank lets him buy and open them.</summary>
    bool IsChestsActive { get; }
}

/// <inheritdoc cref="IGameShopModel"/>
public sealed class GameShopModel : IGameShopModel
{
    public const int LevelToUnlockChests = 3;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public IReadOnlyList<ChestInventoryItem> Items { get; set; } = [];

    public bool IsChestsActive => PlayerModel.Level >= LevelToUnlockChests;
}

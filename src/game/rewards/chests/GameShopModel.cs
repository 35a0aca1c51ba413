using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>The chests that the shop offers, and whether they are open to the player yet.</summary>
public interface IGameShopModel : IShop
{
    /// <summary>Whether the player's rank lets him buy and open chests.</summary>
    bool IsChestsActive { get; }

    /// <summary>From which rank on he can.</summary>
    int LevelToUnlockChests { get; }

    /// <summary>After so many free chests, the player is asked whether he wants to be told of the next ones.</summary>
    int NeedFreeChestForNotification { get; }

    /// <summary>Raised when he is to be asked.</summary>
    Event SecondFreeChestNotification { get; }
}

/// <inheritdoc cref="IGameShopModel"/>
public sealed class GameShopModel(IPlayerModel playerModel) : ShopModel, IGameShopModel
{
    public bool IsChestsActive => playerModel.Level >= LevelToUnlockChests;

    public int LevelToUnlockChests => 3;

    public int NeedFreeChestForNotification => 2;

    public Event SecondFreeChestNotification { get; } = new();
}

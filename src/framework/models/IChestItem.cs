using Engine.Canvas;

namespace Wicker.Models;

/// <summary>A kind of chest in the shop, with what the player has of it.</summary>
public interface IChestItem
{
    string Id { get; }

    /// <summary>Its text key.</summary>
    string Name { get; }

    /// <summary>In gems; 0 for the one that is free.</summary>
    int Cost { get; }

    Sprite ActiveImage { get; }

    /// <summary>What it looks like while there is none; only what comes back by itself has one.</summary>
    Sprite? InactiveImage { get; }

    /// <summary>What stands over its popup.</summary>
    Sprite PopupItemImage { get; }

    /// <summary>The coins in it.</summary>
    Sprite GoldItemImage { get; }

    /// <summary>As many come back by themselves; 0 means that none do.</summary>
    int MaxItemAmount { get; }

    int CurrentItemAmount { get; }

    /// <summary>Whether the player has one to open.</summary>
    bool IsActive { get; }

    /// <summary>Whether no more come by themselves.</summary>
    bool IsFull { get; }

    /// <summary>When the next one comes, in seconds since the beginning of 1970; 0 if that was never settled.</summary>
    double UnlockTime { get; set; }

    /// <summary>Seconds until the next one comes.</summary>
    float TimeLeftToUnlock { get; }

    /// <summary>How many free chests the player has opened; it is counted only as far as anybody asks.</summary>
    int TakenFreeChest { get; set; }

    /// <summary>Whether the player is still to be asked if he wants to be told of new chests.</summary>
    bool IsSecondFreeChest { get; set; }

    /// <summary>Adds what came by itself, never above what the player can hold of it.</summary>
    void AddItemAmount(float amount);

    /// <summary>Takes some of the player's, and lets the next one come.</summary>
    /// <returns>Whether he had as many.</returns>
    bool SpendItemAmount(float amount);

    /// <summary>Adds what has come meanwhile. Nothing does so by itself: whoever shows the chest asks for it.</summary>
    void UpdateTimer(bool isInitialUpdate);

    /// <summary>Lets the next one come now, for the developer.</summary>
    void SetUnlockTimeToNow();

    /// <summary>Lets the next one come so much earlier, for the developer.</summary>
    void AddToUnlockTime(int hours, int minutes, int seconds);

    /// <summary>Begins to wait for the next one anew.</summary>
    void HotFix();
}

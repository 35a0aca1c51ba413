namespace Wicker.Models;

/// <summary>Who plays: a level with the experience gained in it, and coins.</summary>
public interface IPlayerModel : IModel
{
    /// <summary>Raised with the size of each change of the coins.</summary>
    DoubleEvent ChangeEvent { get; }

    /// <summary>A new level begins with its lowest experience.</summary>
    int Level { get; set; }

    /// <summary>How much of the level's experience is gained, from 0 to 1.</summary>
    float Progress { get; }

    int Experience { get; set; }

    int ExpLow { get; }

    int ExpHi { get; }

    /// <summary>Never below 0. A change by less than 0.1 is none.</summary>
    double Coins { get; set; }

    void SetProgress(float progress);

    /// <summary>Takes over what was saved.</summary>
    void Restore(IPlayerModel? restoreData);

    bool TrySpend(int amount);

    void LevelUp();

    void CoinsUp();

    /// <summary>Goes to the next level if this one's experience is complete.</summary>
    bool TryLevelUp();
}

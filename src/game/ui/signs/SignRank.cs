namespace Shaftwell.Ui;

/// <summary>How much something that lies over the site matters. The lower gives way to the higher.</summary>
public enum SignRank
{
    /// <summary>Points at a building, from beside a plate as well.</summary>
    Arrow,

    /// <summary>Tells what lies in a store.</summary>
    Plate,

    /// <summary>Fills while a vehicle is loaded. Its place is kept for it, or others would move with each vehicle.</summary>
    Ring,

    /// <summary>Tells what has been earned. It rises through all others, and there will be more of it.</summary>
    Coins,

    /// <summary>Has to be read now, for it is gone in a moment.</summary>
    News,

    /// <summary>Stands on the screen and not over the site, so it never moves: arrows keep beside it, and whatever else it would cut is not seen.</summary>
    Button,
}

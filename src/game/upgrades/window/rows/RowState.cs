namespace Shaftwell.Upgrades;

/// <summary>How far the player has got with what a row sells.</summary>
public enum RowState
{
    /// <summary>He has it and can improve it.</summary>
    Owned,

    /// <summary>He can buy it for the first time.</summary>
    New,

    /// <summary>He has all of it that there is for now.</summary>
    Complete,

    /// <summary>Something else comes first.</summary>
    Locked,
}

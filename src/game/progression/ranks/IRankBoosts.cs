namespace Shaftwell.Progression;

/// <summary>Knows what ranks make better for good.</summary>
public interface IRankBoosts
{
    /// <summary>The greatest that a rank brings, if it brings any.</summary>
    IRankBoost? Find(int rank);
}

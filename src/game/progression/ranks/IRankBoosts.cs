namespace Shaftwell.Progression;

/// <summary>Knows what ranks make better for good.</summary>
public interface IRankBoosts
{
    /// <summary>What a rank brings, if anything. Of several it is the first.</summary>
    IRankBoost? Find(int rank);
}

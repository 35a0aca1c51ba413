namespace Shaftwell.Rewards;

/// <summary>Knows with what a rank begins; its chest holds a part of that.</summary>
public interface IRankStart
{
    /// <summary>Tells the player how many coins he begins a rank with, and what they buy.</summary>
    string PromiseOf(int rank);
}

namespace Shaftwell.Rewards;

/// <summary>Knows with what a rank begins; its chest holds a part of that.</summary>
public interface IRankStart
{
    /// <summary>
    /// What the player finds at his counters thanks to a gift of the chest: with what every rank begins, and with the gems that he has had
    /// without knowing of them.
    /// </summary>
    RewardUnitBase Complete(RewardUnitBase gift, int rank);

    /// <summary>What such a gift is good for, where he has to be told.</summary>
    string Explain(RewardUnitBase gift, int rank);
}

namespace Shaftwell.Rewards;

/// <summary>Coins that the player has already, but still sees flying to their counter. They are counted when they land.</summary>
public sealed class CoinsOnTheirWay
{
    private readonly Dictionary<object, double> loads = [];

    public double Sum => loads.Values.Sum();

    /// <summary>Raised when the counter has to show another number: some of them have landed.</summary>
    public Event Changed { get; } = new();

    /// <param name="flight">What brings them.</param>
    /// <param name="coins">How many the player has got.</param>
    public void Add(object flight, double coins) => loads[flight] = coins + loads.GetValueOrDefault(flight);

    /// <summary>One picture of a coin has landed with its share, or all of them with the rest.</summary>
    /// <param name="flight">What has brought it.</param>
    /// <param name="left">So many of its pictures still fly.</param>
    public void Land(object flight, int left = 0)
    {
        if (!loads.Remove(flight, out var load))
        {
            return;
        }

        if (left > 0)
        {
            loads[flight] = load - (load / (left + 1));
        }

        Changed.Raise();
    }
}

namespace Balance.Tuning;

/// <summary>What the ranks are worth to each other.</summary>
public static class RankTuning
{
    public const int Last = 30;

    /// <summary>Coins per minute at the start of a rank. What a rank brings is tied to it, never to a rank's end.</summary>
    public static double StartIncome(int rank) => rank switch
    {
        < 6 => 600 * Math.Pow(1.5, rank - 1),
        < 9 => 6e3,
        < 12 => 5e4,
        _ => 5e5 * Math.Pow(1.25, rank - 12),
    };

    /// <summary>The document "algorithm_prestige_rewards": what the chest of each new rank holds.</summary>
    public static object Chests => Enumerable.Range(2, Last - 1).ToDictionary(rank => rank, ChestOf);

    /// <summary>
    /// The epic cards of rank 2 and the legendary ones of rank 3 have one taker each: managers who lift the income of any site, however
    /// fresh. Tokens come with the rank in which managers can be trained.
    /// </summary>
    private static Dictionary<string, string> ChestOf(int rank)
    {
        var chest = new OrderedDictionary<string, double>();

        if (rank >= 3)
        {
            chest["CommonCards"] = 8 + 2 * rank;
        }

        if (rank >= 4)
        {
            chest["RareCards"] = 2 + rank;
        }

        if (rank != 3)
        {
            chest["EpicCards"] = Math.Max(3, 1 + rank / 2);
        }

        if (rank == 3 || (rank >= 7 && rank % 2 == 1))
        {
            chest["LegendaryCards"] = 1 + rank / 8;
        }

        chest["SC"] = rank <= 8 ? FirstCoins[rank - 2] : Rounding.Nice(StartIncome(rank) * (3 + rank / 2d));
        chest["HC"] = rank == 2 ? 20 : 10 + rank / 5 * 5;

        if (rank >= 3)
        {
            chest["PC"] = 15 * Math.Max(2, rank - 2);
        }

        return chest.ToDictionary(part => part.Key, part => part.Value.ToString("0"));
    }

    private static double[] FirstCoins => [4e3, 1.6e4, 3.2e4, 5.5e4, 7e4, 8e4, 1e5];
}

namespace Balance.Tuning;

/// <summary>What the ranks are worth to each other.</summary>
public static class RankTuning
{
    public const int Last = 30;

    /// <summary>Coins per minute at the start of a rank. Fixed rewards are tied to it, never to a rank's end.</summary>
    public static double StartIncome(int rank) => rank switch
    {
        < 6 => 600,
        < 9 => 6e3,
        < 12 => 5e4,
        _ => 5e5 * Math.Pow(1.25, rank - 12),
    };

    /// <summary>The document "algorithm_prestige_rewards": what the chest of each new rank holds.</summary>
    public static object Chests => Enumerable.Range(2, Last - 1).ToDictionary(rank => rank, ChestOf);

    private static Dictionary<string, string> ChestOf(int rank)
    {
        var chest = new OrderedDictionary<string, double> { ["CommonCards"] = 8 + 2 * rank };

        if (rank >= 3)
        {
            chest["RareCards"] = 2 + rank;
        }

        if (rank >= 4)
        {
            chest["EpicCards"] = 1 + rank / 2;
        }

        if (rank >= 7 && rank % 2 == 1)
        {
            chest["LegendaryCards"] = 1 + rank / 8;
        }

        chest["SC"] = rank <= 8 ? FirstCoins[rank - 2] : Rounding.Nice(StartIncome(rank) * (3 + rank / 2d));
        chest["HC"] = 10 + rank / 5 * 5;
        chest["PC"] = rank switch { 2 => 6, 3 => 10, _ => 15 * (rank - 2) };
        return chest.ToDictionary(part => part.Key, part => part.Value.ToString("0"));
    }

    private static double[] FirstCoins => [3e3, 8e3, 2e4, 4e4, 7e4, 8e4, 1e5];
}

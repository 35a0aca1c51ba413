namespace Balance.Play;

/// <summary>When somebody came to a rank.</summary>
/// <param name="Rank">The rank.</param>
/// <param name="Days">The days since he had begun.</param>
/// <param name="Minutes">The minutes that he had played.</param>
/// <param name="Purchases">How often he had bought something.</param>
/// <param name="IdleMinutes">How many of these minutes sold him nothing.</param>
/// <param name="Savings">
/// What he usually had in hand in the rank before, in minutes of income. The more it is, the less prices mean to him.
/// </param>
/// <param name="Extras">The part of his coins in the rank before that came beside what the lines earn, such as interest.</param>
/// <param name="FirstIncome">The coins a minute with which the rank began.</param>
public sealed record RankReached(
    int Rank, double Days, double Minutes, int Purchases, int IdleMinutes, double Savings, double Extras, double FirstIncome);

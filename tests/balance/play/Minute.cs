namespace Balance.Play;

/// <summary>What happened in one minute of play.</summary>
/// <param name="Number">The minute, from 1.</param>
/// <param name="Income">The income figure at its end.</param>
/// <param name="Promised">The coins that the figure promised.</param>
/// <param name="Earned">The coins that the exchange really paid.</param>
/// <param name="Purchases">How often the player bought something.</param>
public sealed record Minute(int Number, double Income, double Promised, double Earned, int Purchases);

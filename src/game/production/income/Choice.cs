namespace Shaftwell.Production;

/// <summary>What the player could spend his coins on.</summary>
/// <param name="Tip">What he would buy first.</param>
/// <param name="Price">What all of it costs.</param>
/// <param name="Gain">What it is worth to him, in coins a minute.</param>
public sealed record Choice(Tip Tip, double Price, double Gain);

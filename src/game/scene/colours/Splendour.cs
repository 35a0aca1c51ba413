namespace Shaftwell.Scene;

/// <summary>
/// What things are made of that can get no larger. There is always something more to buy for them, and the player shall see that, too.
/// </summary>
internal static class Splendour
{
    /// <param name="round">0 for gold. Then come jewels, without an end.</param>
    public static Ink Of(int round) => round == 0 ? Paint.Gold : Jewel(round);

    /// <param name="index">From 0, for those that the player pays with. Each has another colour than the one before.</param>
    public static Ink Jewel(int index)
    {
        ReadOnlySpan<Ink> all = [Paint.Gem, Palette.Ruby.Treasure, Palette.Diamond.Treasure, Palette.Emerald.Treasure];
        return all[index % all.Length];
    }
}

namespace Shaftwell.Scene;

/// <summary>
/// What things are made of that can get no larger. There is always something more to buy for them, and the player shall see that, too.
/// </summary>
internal static class Splendour
{
    /// <param name="round">0 for gold. Then come jewels, without an end, each in another colour than the one before.</param>
    public static Ink Of(int round)
    {
        ReadOnlySpan<Ink> jewels = [Paint.Gem, Palette.Ruby.Treasure, Palette.Diamond.Treasure, Palette.Emerald.Treasure];
        return round == 0 ? Paint.Gold : jewels[round % jewels.Length];
    }
}
